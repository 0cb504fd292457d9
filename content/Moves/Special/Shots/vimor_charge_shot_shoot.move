# sinks into a wide stance with the ball drawn back to the hip, and shoots up out of it. The shot is decided 0.2 s
# before "ball_out", and the gauge must be full by then.
length 1.84
jump 0.76 1.42
plant L 0.00 0.76  -.30 .08 -14
plant R 0.00 0.76   .30 .00  14
plant L 1.42 1.84  -.17 .08  0
plant R 1.42 1.84   .15 .14  0
carry S 0.00 1.05
event 0.74 cancel
event 0.76 jump
event 1.05 ball_out
event 1.05 nomark_effect
event 1.42 land
event 1.60 chargeui_off
camera 0.02 fadeIn
camera 1.15 fadeOut
at 0.00 hips 0 .90 -.02     lean 12        ball .08 1.12 .34  look 0 2.9 5
at 0.24 hips 0 .66 -.08 16  lean 28 0 18   ball .30 .82 .26
at 0.54 hips 0 .58 -.10 20  lean 32 0 22   ball .34 .72 .22
at 0.66 ball .20 1.14 .38
at 0.76 hips 0 1.00 0       lean 4         ball .13 1.66 .32
at 0.92 hips 0 1.02 0       lean -6        ball .13 2.00 .18
at 1.05 hips 0 1.02 0       lean 2         ball .12 2.30 .40
at 1.04 rfoot .10 .44 -.40 60  lfoot -.10 .44 -.40 60
at 1.11 rhand .11 2.18 .46 flick   lhand -.12 1.98 .34 in
at 1.42 hips 0 .97 0     lean 5    rhand .11 2.14 .48 flick  lhand -.20 1.66 .36 in
at 1.54 hips 0 .82 -.05  lean 14   rhand .13 2.02 .48 flick  lhand -.28 1.30 .34 in
at 1.84 hips 0 .94 -.02  lean 7    rhand .26 1.30 .40 rest   lhand -.30 1.05 .24 rest
