# the spring lets go: up with both hands, legs flung wide, and down hard with the ball
length 1.16
at 0.00 root 0 0
at 0.14 root 0 .06
at 0.44 root 0 .44
at 0.80 root 0 .60
at 1.16 root 0 .64
jump 0.14 0.80
plant L 0.00 0.14  -.28 .02 -14
plant R 0.00 0.14   .28 .00  14
plant L 0.80 1.16  -.32 .05 -16
plant R 0.80 1.16   .32 .02  16
carry B 0.44 1.16
event 0.14 jump
event 0.44 ball_in
event 0.80 land
at 0.00 hips 0 .66 -.14  lean 34   ball 0 2.34 .16   look 0 3.4 1.6   rhand .46 .80 -.12 rest  lhand -.46 .80 -.12 rest
at 0.09 rhand .48 1.14 .40 fwd   lhand -.48 1.14 .40 fwd
at 0.16 hips 0 1.03 0    lean 2    rhand .36 1.66 .42 fwd   lhand -.36 1.66 .42 fwd
at 0.34 rhand .20 2.30 .14 fwd   lhand -.20 2.30 .14 fwd
at 0.44 hips 0 1.03 0    lean -8   ball 0 2.34 .16
at 0.52 lfoot -.62 .46 .10 10   rfoot .62 .46 .10 10
at 0.62 lean 10   ball 0 1.78 .36   look 0 2.0 4
at 0.80 hips 0 .94 -.02  lean 16   ball 0 1.36 .34
at 0.95 hips 0 .66 -.12  lean 34   ball 0 1.06 .38   look 1 1.6 5
at 1.16 hips 0 .86 -.05  lean 18   ball .08 1.10 .34
