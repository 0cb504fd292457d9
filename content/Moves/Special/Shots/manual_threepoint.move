# heaves the ball with both hands from behind the head, out of a star jump
length 1.60
jump 0.50 1.14
plant L 0.00 0.50  -.20 .04 -6
plant R 0.00 0.50   .20 .04  6
plant L 1.14 1.60  -.20 .06 -6
plant R 1.14 1.60   .20 .06  6
carry B 0.00 0.84
event 0.44 cancel
event 0.50 jump
event 0.84 ball_out
event 0.84 nomark_effect
event 1.14 land
camera 0.02 fadeIn
camera 0.94 fadeOut
at 0.00 hips 0 .93 -.02  lean 12   ball .04 1.12 .36  look 0 2.9 6
at 0.26 hips 0 .70 -.10  lean 32   ball 0 .80 .40
at 0.40 ball 0 1.30 .54
at 0.50 hips 0 1.03 0    lean 0    ball 0 1.84 .40
at 0.70 hips 0 1.02 .04  lean -20  ball 0 2.26 -.12
at 0.84 hips 0 1.02 0    lean 8    ball 0 2.32 .42
at 0.74 rfoot .62 .34 -.06 30  lfoot -.62 .34 -.06 30
at 0.88 rfoot .64 .36 .04 30   lfoot -.64 .36 .04 30
at 0.92 rhand .20 2.08 .54 flick   lhand -.20 2.08 .54 flick
at 1.14 hips 0 .97 0     lean 8    rhand .24 1.80 .62 flick  lhand -.24 1.80 .62 flick
at 1.28 hips 0 .80 -.05  lean 18   rhand .32 1.30 .56 down   lhand -.32 1.30 .56 down
at 1.60 hips 0 .94 -.02  lean 7    rhand .30 1.02 .24 rest   lhand -.30 1.02 .24 rest
