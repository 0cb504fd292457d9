# two steps, off the left foot, right knee and right hand up; the ball is laid up at the same height by every body
length 1.56
at 0.00 root 0 0
at 0.20 root 0 .46
at 0.52 root 0 1.10
at 0.84 root 0 1.60
at 1.22 root 0 2.02
at 1.38 root 0 2.16
at 1.56 root 0 2.20
jump 0.52 1.22
fit ball_out 2.75
plant L 0.00 0.04  -.10 -.20
plant R 0.00 0.01   .10 -.42
plant R 0.10 0.24   .10 -.06
plant L 0.38 0.52  -.08 -.04
plant R 1.22 1.56   .18  .10  8
plant L 1.22 1.56  -.18  .00 -8
carry S 0.00 0.62
carry R 0.62 0.84
event 0.52 jump
event 0.84 ball_out
event 0.84 nomark_effect
event 1.22 land
event 0.50 cancel
at 0.30 lfoot -.09 .18 .10 10
at 0.24 rfoot .10 .10 -.30 40
at 0.66 rfoot .12 .52 .22 8
at 0.88 rfoot .12 .46 .16 10
at 1.10 rfoot .18 .12 .08 10
at 0.70 lfoot -.10 .04 -.24 48
at 1.08 lfoot -.16 .06 -.06 26
at 0.00 hips 0 .90 0  -8    lean 18        ball .20 1.00 .28   look 0 3.0 3.5   rhand .14 2.20 .34 lay
at 0.20 hips 0 .84 0   6    lean 20 0 8    ball .26 .98 .26
at 0.40 hips 0 .86 0  -6    lean 14 0 4    ball .20 1.16 .30
at 0.52 hips 0 1.02 .02 -10 lean 2 2       ball .16 1.62 .34   lhand -.30 1.40 .34 guard
at 0.70 hips 0 1.03 0 -10   lean -4 -4     rhand .15 2.16 .32 lay  lhand -.44 1.34 .30 guard
at 0.84 hips 0 1.03 0 -8    lean 0 -6      rhand .13 2.32 .34 lay
at 0.98 rhand .14 2.24 .38 lay  lhand -.48 1.24 .20 guard
at 1.22 hips 0 .97 0        lean 8         rhand .36 1.56 .34 down  lhand -.48 1.20 .16 down
at 1.36 hips 0 .74 -.06     lean 26        rhand .50 1.02 .20 down  lhand -.50 1.02 .16 down
at 1.56 hips 0 .92 -.02     lean 8         rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
at 1.08 rhand .42 1.86 .44 fwd
