# a big man gathers, goes up from both feet and lays it in over everybody
length 1.62
at 0.00 root 0 0
at 0.22 root 0 .56
at 0.54 root 0 1.16
at 0.84 root 0 1.50
at 1.24 root 0 1.84
at 1.62 root 0 1.92
jump 0.54 1.24
fit ball_out 2.80
plant L 0.00 0.05  -.12 -.18
plant R 0.00 0.02   .12 -.38
plant R 0.18 0.54   .17 .02  10
plant L 0.32 0.54  -.17 .08 -6
plant L 1.24 1.62  -.22 .02 -8
plant R 1.24 1.62   .22 .06 8
carry B 0.00 0.60
carry R 0.60 0.84
event 0.52 cancel
event 0.54 jump
event 0.84 ball_out
event 0.84 nomark_effect
event 1.24 land
at 0.00 hips 0 .90 0   8    lean 18       ball .16 1.06 .32   look 0 3.0 3   rhand .17 2.10 .36 lay  lhand -.34 1.50 .36 guard
at 0.24 hips 0 .80 -.02     lean 26 4 6   ball .22 .96 .30
at 0.42 hips 0 .74 -.06     lean 26       ball .18 1.02 .30
at 0.54 hips 0 1.02 .02     lean 4        ball .14 1.62 .34
at 0.62 hips 0 1.03 0 -6    lean -2 -4    ball .15 1.92 .36   rhand .17 2.00 .36 lay  lhand -.34 1.70 .40 guard
at 0.84 hips 0 1.03 0 -10   lean 2 -8     rhand .15 2.36 .36 lay  lhand -.50 1.36 .30 guard   rfoot .20 .20 -.24 34  lfoot -.20 .14 -.20 34
at 0.98 rhand .16 2.24 .40 lay  lhand -.50 1.24 .20 guard
at 1.10 rhand .42 1.86 .44 fwd
at 1.24 hips 0 .97 0        lean 10       rhand .48 1.46 .34 down  lhand -.52 1.20 .16 down
at 1.38 hips 0 .74 -.06     lean 26       rhand .52 1.02 .20 down  lhand -.52 1.02 .16 down
at 1.62 hips 0 .92 -.02     lean 8        rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
