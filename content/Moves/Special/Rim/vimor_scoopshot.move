# dips the ball to his knees in the air, legs drawn up, and scoops it up from below
length 1.76
at 0.00 root 0 0
at 0.18 root 0 .36
at 0.46 root 0 .84
at 1.02 root 0 1.50
at 1.36 root 0 1.68
at 1.54 root 0 1.74
at 1.76 root 0 1.76
jump 0.46 1.36
fit ball_out 3.16
plant L 0.00 0.03  -.10 -.20
plant R 0.00 0.01   .10 -.42
plant R 0.08 0.21   .10 -.06
plant L 0.33 0.46  -.08 -.04
plant R 1.36 1.76   .20  .06  8
plant L 1.36 1.76  -.20  .00 -8
carry S 0.00 0.48
carry R 0.48 1.02
event 0.46 jump
event 1.02 ball_out
event 1.02 nomark_effect
event 1.36 land
camera 0.02 fadeIn
camera 1.12 fadeOut
at 0.20 rfoot .10 .10 -.32 40
at 0.68 rfoot .16 .50 -.36 56  lfoot -.14 .48 -.42 60
at 0.98 rfoot .16 .46 -.40 56  lfoot -.16 .44 -.44 56
at 1.22 rfoot .20 .12 .02 16   lfoot -.20 .08 -.06 22
at 0.00 hips 0 .90 0  -8    lean 18         ball .20 1.00 .28   look 0 3.0 3.0   rhand .30 1.30 .40 lay
at 0.18 hips 0 .82 0   6    lean 22 0 8     ball .26 .96 .26
at 0.36 hips 0 .84 0  -6    lean 16 0 4     ball .22 1.16 .32
at 0.48 hips 0 1.02 .02 -4  lean 8 2        ball .24 1.30 .40   rhand .32 1.24 .42 lay  lhand -.34 1.44 .40 guard
at 0.68 hips 0 1.03 0  10   lean 30 6 10    rhand .36 .92 .40 lay    lhand -.70 1.56 .10 guard
at 0.86 hips 0 1.03 0   0   lean 4 0 0      rhand .26 1.62 .66 lay   lhand -.74 1.50 .00 guard
at 1.02 hips 0 1.03 0  -8   lean -4 -8 -6   rhand .13 2.30 .38 lay
at 1.12 rhand .14 2.20 .48 lay  lhand -.60 1.30 .10 guard
at 1.23 rhand .42 1.86 .50 fwd
at 1.36 hips 0 .97 0        lean 8          rhand .38 1.52 .34 down  lhand -.50 1.22 .16 down
at 1.52 hips 0 .74 -.06     lean 26         rhand .50 1.02 .20 down  lhand -.50 1.02 .16 down
at 1.76 hips 0 .92 -.02     lean 8          rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
