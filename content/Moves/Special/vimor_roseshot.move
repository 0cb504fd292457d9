# a whole pirouette on the way up, the release at its end
length 1.70
twirl
jump 0.46 1.24
plant L 0.00 0.46  -.15 .02  0
plant R 0.00 0.46   .13 .10  0
plant L 1.24 1.70  -.17 .08  0
plant R 1.24 1.70   .15 .14  0
carry S 0.00 0.94
event 0.44 cancel
event 0.46 jump
event 0.94 ball_out
event 0.94 nomark_effect
event 1.24 land
camera 0.02 fadeIn
camera 1.04 fadeOut
at 0.00 root 0 0 0
at 0.46 root 0 0 0
at 0.92 root 0 0 360
at 1.70 root 0 0 360
at 0.00 hips 0 .93 -.02  lean 12   ball .08 1.12 .34  look 0 2.9 5
at 0.26 hips 0 .72 -.08  lean 26   ball .12 1.00 .34
at 0.46 hips 0 1.03 0    lean 4    ball .13 1.62 .30
at 0.78 hips 0 1.02 0    lean -3   ball .13 1.98 .20
at 0.94 hips 0 1.02 0    lean 2    ball .12 2.30 .40
at 0.66 rfoot .08 .46 .02 40  lfoot -.08 .08 0 45
at 0.94 rfoot .08 .42 -.06 40  lfoot -.10 .08 0 40
at 1.00 rhand .11 2.18 .46 flick   lhand -.12 1.98 .34 in
at 1.24 hips 0 .97 0     lean 5    rhand .11 2.14 .48 flick  lhand -.20 1.66 .36 in
at 1.36 hips 0 .82 -.05  lean 14   rhand .13 2.02 .48 flick  lhand -.28 1.30 .34 in
at 1.70 hips 0 .94 -.02  lean 7    rhand .26 1.30 .40 rest   lhand -.30 1.05 .24 rest
