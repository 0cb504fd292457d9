# rocks the ball low to one side in the air, then scoops it up. The game stretches the run until the ball of "rim_out"
# is a metre past the ring: that event comes when the ball has flown far ahead, so that he lands before the board.
length 1.72
at 0.00 root 0 0
at 0.18 root 0 .62
at 0.46 root 0 1.46
at 0.94 root 0 2.50
at 1.32 root 0 2.76
at 1.50 root 0 2.82
at 1.72 root 0 2.84
jump 0.46 1.32
fit ball_out 3.16
plant L 0.00 0.03  -.10 -.20
plant R 0.00 0.01   .10 -.42
plant R 0.08 0.21   .10 -.06
plant L 0.33 0.46  -.08 -.04
plant R 1.32 1.72   .20  .06  8
plant L 1.32 1.72  -.20  .00 -8
carry S 0.00 0.48
carry R 0.48 0.94
event 0.46 jump
event 0.94 ball_out
event 0.94 nomark_effect
event 1.32 land
event 1.68 rim_out
camera 0.02 fadeIn
camera 1.04 fadeOut
at 0.20 rfoot .10 .10 -.32 40
at 0.64 rfoot .14 .52 .56 -10
at 0.92 rfoot .16 .50 .50 0
at 1.16 rfoot .20 .14 .10 16
at 0.66 lfoot -.12 .36 -.58 60
at 0.94 lfoot -.16 .40 -.52 56
at 1.18 lfoot -.20 .08 -.06 22
at 0.00 hips 0 .90 0  -8    lean 18         ball .20 1.00 .28   look 0 3.0 3.0   rhand .30 1.36 .40 lay
at 0.18 hips 0 .82 0   6    lean 22 0 8     ball .26 .96 .26
at 0.36 hips 0 .84 0  -6    lean 16 0 4     ball .22 1.20 .32
at 0.42 ball .22 1.28 .40
at 0.48 hips 0 1.02 .02 -4  lean 4 2        ball .24 1.36 .40   rhand .32 1.32 .42 lay  lhand -.34 1.44 .40 guard
at 0.64 hips 0 1.03 0  16   lean 6 12 14    rhand .66 1.14 .16 lay   lhand -.66 1.70 .20 guard
at 0.80 hips 0 1.03 0   2   lean -8 0 4     rhand .56 1.76 .22 lay   lhand -.74 1.50 .00 guard
at 0.94 hips 0 1.03 0  -8   lean -4 -8 -6   rhand .13 2.32 .34 lay
at 1.06 rhand .14 2.20 .48 lay  lhand -.60 1.30 .10 guard
at 1.18 rhand .42 1.86 .50 fwd
at 1.32 hips 0 .97 0        lean 8          rhand .38 1.52 .34 down  lhand -.50 1.22 .16 down
at 1.48 hips 0 .74 -.06     lean 26         rhand .50 1.02 .20 down  lhand -.50 1.02 .16 down
at 1.72 hips 0 .92 -.02     lean 8          rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
