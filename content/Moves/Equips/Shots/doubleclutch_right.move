# begins as the layup leaves the floor: shows the ball, takes it down past the defender and up beside the rim
length 1.34
at 0.00 root 0 0
at 0.40 root .26 .60
at 0.82 root .36 .90
at 1.34 root .38 1.00
jump -0.02 0.82
plant L -0.12 -0.02  -.10 .00
plant R -0.12 -0.02   .10 .00
plant L 0.82 1.34  -.18 .00 -8
plant R 0.82 1.34   .18 .10  8
carry B 0.00 0.40
carry R 0.40 0.58
event 0.58 ball_out
event 0.58 nomark_effect
event 0.82 land
at 0.00 hips 0 1.02 0      lean 2         ball .16 1.60 .34    look 0 3.0 2   rhand .20 1.70 .40 lay  lhand -.34 1.50 .36 guard
at 0.14 hips 0 1.03 0      lean -4        ball .12 2.02 .34
at 0.32 hips 0 1.00 0 10   lean 14 6 8    ball .30 1.36 .34    rfoot .14 .40 .10 10  lfoot -.12 .30 -.14 34
at 0.40 hips 0 1.02 0 8    lean 8 6 6     ball .34 1.50 .40
at 0.58 hips 0 1.03 0 -4   lean 0 2 0     rhand .34 2.24 .34 lay   lhand -.50 1.40 .24 guard
at 0.66 rhand .34 2.18 .38 lay
at 0.82 hips 0 .97 0       lean 8         rhand .44 1.56 .34 down  lhand -.48 1.20 .16 down
at 0.98 hips 0 .76 -.06    lean 26        rhand .50 1.02 .20 down  lhand -.50 1.02 .16 down
at 1.34 hips 0 .92 -.02    lean 8         rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
