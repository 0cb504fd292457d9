# right below the rim: straight up, the ball goes nearly vertically from both hands
length 1.40
jump 0.40 1.00
plant L 0.00 0.40  -.17 .02  -4
plant R 0.00 0.40   .17 .04  4
plant L 1.00 1.40  -.20 .04 -6
plant R 1.00 1.40   .20 .06  6
carry S 0.00 0.70
event 0.36 cancel
event 0.40 jump
event 0.70 ball_out
event 0.70 nomark_effect
event 1.00 land
at 0.00 hips 0 .92 -.02  lean 10   ball .06 1.20 .32  look 0 3.4 .8
at 0.22 hips 0 .76 -.06  lean 18   ball .08 1.14 .32
at 0.40 hips 0 1.03 0    lean -2   ball .09 1.78 .28
at 0.70 hips 0 1.03 0    lean -10  ball .08 2.36 .20
at 0.78 rhand .09 2.28 .26 flick   lhand -.12 2.08 .24 in
at 1.00 hips 0 .97 0     lean 2    rhand .12 2.00 .34 flick  lhand -.22 1.70 .30 in
at 1.12 hips 0 .80 -.06  lean 18   rhand .30 1.40 .36 guard  lhand -.32 1.30 .32 guard
at 1.40 hips 0 .93 -.02  lean 8    rhand .30 1.10 .30 rest   lhand -.30 1.05 .24 rest
