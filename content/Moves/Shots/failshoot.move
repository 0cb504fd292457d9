# runs into a wall, recoils, and heaves the ball up while he tips over to one side
length 1.40
at 0.00 root 0 0
at 0.12 root 0 .06
at 0.38 root .06 -.10
at 0.60 root .18 -.28
at 0.82 root .30 -.46
at 1.40 root .40 -.62
jump 0.38 0.82
plant L 0.00 0.38  -.17 .04 -6
plant R 0.00 0.38   .17 .06  8
plant R 0.82 1.40   .22 .00 14
plant L 0.82 1.40  -.20 .10 -8
carry B 0.00 0.60
event 0.38 jump
event 0.60 ball_out
event 0.82 land
at 0.60 lfoot -.34 .30 .24 10  rfoot .16 .08 -.06 30
at 0.00 hips 0 .90 0        lean 18         ball .10 1.08 .34  look 0 2.0 2
at 0.18 hips 0 .80 -.06 10  lean -6 4 10    ball .18 1.16 .30
at 0.38 hips 0 1.00 0 14    lean -12 10 8   ball .22 1.56 .30  look 0 2.9 3
at 0.60 hips 0 1.02 0 8     lean -20 16 0   ball .26 2.00 .28
at 0.70 rhand .46 1.96 .24 fwd   lhand -.20 1.90 .34 fwd
at 0.82 hips 0 .96 0 4      lean -8 12 0    rhand .66 1.66 .18 fwd   lhand -.52 1.66 .26 fwd
at 1.00 hips .04 .76 -.06   lean 22 8 0     rhand .66 1.14 .16 down  lhand -.58 1.24 .20 down
at 1.40 hips 0 .92 -.02     lean 8          rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
