# shows the ball to the left, to the right, and steps through. The game stretches the move until the ball of "rim_out"
# is over the ring: that event comes when the ball has flown a little, so that he lets go in front of it.
length 1.96
at 0.00 root 0 0
at 0.48 root 0 .06
at 0.84 root 0 .66
at 1.18 root 0 1.02
at 1.60 root 0 1.20
at 1.96 root 0 1.24
jump 0.84 1.60
fit ball_out 3.16
plant R 0.00 0.50   .24  .00  10
plant L 0.00 0.56  -.24  .00 -10
plant R 0.64 0.80   .18  .10
plant L 0.74 0.84  -.10 -.02
plant R 1.60 1.96   .18  .10  8
plant L 1.60 1.96  -.18  .00 -8
carry B 0.00 0.72
carry S 0.72 0.94
carry R 0.94 1.18
event 0.84 jump
event 1.18 ball_out
event 1.18 nomark_effect
event 1.62 rim_out
event 1.60 land
camera 0.02 fadeIn
camera 1.28 fadeOut
sound 0.20 squeak
at 1.00 rfoot .12 .52 .22 8
at 1.22 rfoot .12 .46 .16 10
at 1.46 rfoot .18 .12 .08 10
at 1.04 lfoot -.10 .04 -.24 48
at 1.44 lfoot -.16 .06 -.06 26
at 0.00 hips 0 .88 0 0       lean 16         ball .06 1.10 .34   look 0 3.0 2.0   rhand .14 2.20 .34 lay
at 0.20 hips -.16 .84 0 -30  lean 6 -16 -26  ball -.36 1.40 .40
at 0.32 ball 0 1.22 .50
at 0.46 hips .16 .76 0 26    lean 26 14 24   ball .34 1.06 .42
at 0.68 hips 0 .80 0 -6      lean 20 0 4     ball .20 1.14 .34
at 0.84 hips 0 1.02 .02 -10  lean 2 2        ball .16 1.62 .34   lhand -.30 1.40 .34 guard
at 1.02 hips 0 1.03 0 -10    lean -4 -4      rhand .15 2.16 .32 lay  lhand -.44 1.34 .30 guard
at 1.18 hips 0 1.03 0 -8     lean 0 -6       rhand .13 2.32 .34 lay
at 1.32 rhand .14 2.24 .38 lay  lhand -.48 1.24 .20 guard
at 1.44 rhand .42 1.86 .44 fwd
at 1.60 hips 0 .97 0         lean 8          rhand .36 1.56 .34 down  lhand -.48 1.20 .16 down
at 1.74 hips 0 .74 -.06      lean 26         rhand .50 1.02 .20 down  lhand -.50 1.02 .16 down
at 1.96 hips 0 .92 -.02      lean 8          rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
