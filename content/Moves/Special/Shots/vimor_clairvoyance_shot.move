# sits cross-legged in the air, and shoots without a look at the ring
length 1.90
jump 0.46 1.44
hang 0.75 1.15
plant L 0.00 0.46  -.15 .02  0
plant R 0.00 0.46   .13 .10  0
plant L 1.44 1.90  -.17 .08  0
plant R 1.44 1.90   .15 .14  0
carry S 0.00 0.94
event 0.44 cancel
event 0.46 jump
event 0.94 ball_out
event 0.94 nomark_effect
event 1.44 land
camera 0.02 fadeIn
camera 1.04 fadeOut
at 0.00 hips 0 .93 -.02  lean 12   ball .08 1.12 .34  look 0 2.9 5
at 0.26 hips 0 .74 -.08  lean 24   ball .12 1.02 .34  look 0 2.9 5
at 0.46 hips 0 1.03 0    lean 4    ball .13 1.62 .30
at 0.76 hips 0 1.02 0    lean -3   ball .13 2.00 .20  look -4 1.4 1.5
at 0.94 hips 0 1.02 0    lean 2    ball .12 2.30 .40
at 0.76 rfoot .02 .66 .34 30  lfoot -.02 .62 .22 30
at 1.14 rfoot .02 .66 .34 30  lfoot -.02 .62 .22 30
at 1.00 rhand .11 2.18 .46 flick   lhand -.16 1.98 .36 in
at 1.24 rhand .62 1.86 .30 fwd     lhand -.62 1.80 .30 fwd   look -4 1.4 1.5
at 1.44 hips 0 .97 0     lean 5    rhand .72 1.46 .20 down  lhand -.72 1.46 .20 down
at 1.58 hips 0 .82 -.05  lean 14   rhand .56 1.10 .22 down  lhand -.56 1.10 .22 down
at 1.90 hips 0 .94 -.02  lean 7    rhand .32 1.00 .22 rest  lhand -.30 1.00 .22 rest  look 0 2.4 5
