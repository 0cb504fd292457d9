# begins just after a dunk has left the floor: shows the ball high, takes it down to the hip and scoops it up
length 1.20
at 0.00 root 0 0
at 0.48 root 0 .80
at 0.68 root 0 1.00
at 1.20 root 0 1.10
jump -0.09 0.68
plant L -0.19 -0.09  -.10 .00
plant R -0.19 -0.09   .10 .00
plant L 0.68 1.20  -.18 .00 -8
plant R 0.68 1.20   .18 .10  8
carry B 0.00 0.32
carry R 0.32 0.48
event 0.48 ball_out
event 0.48 nomark_effect
event 0.68 land
at 0.00 hips 0 1.02 0      lean -4        ball .10 1.92 .26    look 0 3.0 2   rhand .20 1.70 .44 lay  lhand -.34 1.50 .36 guard
at 0.10 hips 0 1.03 0      lean -10       ball .06 2.10 .24
at 0.26 hips 0 1.00 0 12   lean 14 4 8    ball .20 1.50 .40    rfoot .14 .42 .14 10  lfoot -.12 .34 -.10 30
at 0.32 hips 0 1.02 0 8    lean 8 2 6     ball .20 1.58 .46
at 0.48 hips 0 1.03 0 -6   lean 0 -4 0    rhand .14 2.24 .42 lay   lhand -.50 1.40 .24 guard
at 0.56 rhand .24 2.14 .46 fwd
at 0.68 hips 0 .97 0       lean 8         rhand .44 1.80 .42 fwd   lhand -.48 1.20 .16 down
at 0.86 hips 0 .76 -.06    lean 26        rhand .54 1.24 .30 down  lhand -.50 1.02 .16 down
at 1.20 hips 0 .92 -.02    lean 8         rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
