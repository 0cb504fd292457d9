# begins as the jump shot leaves the floor: shows the shot, draws the ball in, and shoots on the way down
length 1.30
jump -0.02 0.76
carry S 0.00 0.56
plant L -0.12 -0.02  -.15 .02  0
plant R -0.12 -0.02   .13 .10  0
plant L 0.76 1.30  -.17 .08  0
plant R 0.76 1.30   .15 .14  0
event 0.56 ball_out
event 0.56 nomark_effect
event 0.76 land
at 0.32 lfoot -.15 .34 .04 16  rfoot .14 .36 .10 16
at 0.56 lfoot -.16 .10 .02 28  rfoot .15 .10 .08 28
at 0.00 hips 0 1.02 0    lean 4    ball .13 1.68 .30  look 0 2.9 5
at 0.14 hips 0 1.02 0    lean -3   ball .13 2.02 .24
at 0.32 hips 0 1.00 0    lean 16   ball .13 1.40 .36
at 0.44 hips 0 1.02 0    lean 4    ball .13 1.86 .28
at 0.56 hips 0 1.02 0    lean -4   ball .12 2.28 .36
at 0.63 rhand .11 2.18 .44 flick   lhand -.12 1.98 .34 in
at 0.76 hips 0 .97 0     lean 5    rhand .11 2.10 .48 flick  lhand -.20 1.66 .36 in
at 0.90 hips 0 .80 -.05  lean 16   rhand .16 1.80 .46 flick  lhand -.28 1.30 .34 in
at 1.30 hips 0 .94 -.02  lean 7    rhand .26 1.10 .36 rest   lhand -.30 1.05 .24 rest
