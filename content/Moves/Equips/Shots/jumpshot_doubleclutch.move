# shows the shot, draws the ball in, and shoots on the way down
use jumpshot
length 1.64
jump 0.02 0.80
carry S 0.00 0.52
plant L 0.00 0.02  -.15 .02  0
plant R 0.00 0.02   .13 .10  0
plant L 0.80 1.64  -.17 .08  0
plant R 0.80 1.64   .15 .14  0
event 0.52 ball_out
event 0.80 land
at 0.00 hips 0 1.02 0    lean 0    ball .13 2.00 .26  look 0 2.9 5
at 0.22 hips 0 1.00 0    lean 14   ball .13 1.34 .34
at 0.36 hips 0 1.02 0    lean 4    ball .13 1.84 .28
at 0.52 hips 0 1.02 0    lean -4   ball .12 2.28 .38
at 0.60 rhand .11 2.18 .46 flick   lhand -.12 1.98 .34 in
at 0.80 hips 0 .97 0     lean 5    rhand .11 2.10 .48 flick  lhand -.20 1.66 .36 in
at 0.94 hips 0 .82 -.05  lean 16   rhand .16 1.80 .46 flick  lhand -.28 1.30 .34 in
at 1.64 hips 0 .94 -.02  lean 7    rhand .26 1.10 .36 rest   lhand -.30 1.05 .24 rest
