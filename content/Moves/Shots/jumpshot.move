# crouch, rise, release at the top, hold the follow-through
length 1.50
jump 0.46 1.04
plant L 0.00 0.46  -.15 .02  0
plant R 0.00 0.46   .13 .10  0
plant L 1.04 1.50  -.17 .08  0
plant R 1.04 1.50   .15 .14  0
carry S 0.00 0.74
event 0.46 jump
event 0.74 ball_out
event 0.74 nomark_effect
event 1.04 land
event 0.44 cancel
camera 0.20 zoomInThreePoint
camera 0.74 zoomOut
at 0.00 hips 0 .93 -.02  lean 12   ball .08 1.12 .34  look 0 2.9 5
at 0.26 hips 0 .76 -.08  lean 24   ball .12 1.02 .34
at 0.46 hips 0 1.03 0    lean 4    ball .13 1.72 .30
at 0.60 hips 0 1.02 0    lean -3   ball .13 2.00 .20
at 0.74 hips 0 1.02 0    lean 2    ball .12 2.30 .40
at 0.80 rhand .11 2.18 .46 flick   lhand -.12 1.98 .34 in
at 1.04 hips 0 .97 0     lean 5    rhand .11 2.14 .48 flick  lhand -.20 1.66 .36 in
at 1.16 hips 0 .84 -.05  lean 14   rhand .13 2.02 .48 flick  lhand -.28 1.30 .34 in
at 1.50 hips 0 .94 -.02  lean 7    rhand .26 1.30 .40 rest   lhand -.30 1.05 .24 rest
