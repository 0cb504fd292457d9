# up with both hands, rip the ball down to the chin, elbows out
length 1.12
at 0.00 root 0 0
at 0.16 root 0 .06
at 0.46 root 0 .22
at 1.12 root 0 .36
jump 0.16 0.80
plant L 0.00 0.16  -.19 .02 -6
plant R 0.00 0.16   .19 .00  6
plant L 0.80 1.12  -.26 .05 -12
plant R 0.80 1.12   .26 .02  12
carry B 0.46 1.12
event 0.16 jump
event 0.46 ball_in
event 0.80 land
event 0.20 cancel
event 0.56 reboundPass
at 0.00 hips 0 .92 -.03  lean 12   ball 0 2.34 .16   look 0 3.4 1.6   rhand .40 1.20 .22 fwd  lhand -.40 1.20 .22 fwd
at 0.08 hips 0 .83 -.07  lean 20   rhand .44 1.10 .20 fwd  lhand -.44 1.10 .20 fwd
at 0.16 hips 0 1.03 0    lean 0    rhand .28 1.80 .26 fwd  lhand -.28 1.80 .26 fwd
at 0.36 rhand .20 2.30 .14 fwd  lhand -.20 2.30 .14 fwd
at 0.46 hips 0 1.03 0    lean -8   ball 0 2.34 .16   lfoot -.20 .16 -.26 30  rfoot .20 .20 -.30 34
at 0.62 lean 6    ball 0 1.80 .34  lfoot -.28 .12 -.08 16  rfoot .28 .12 -.08 16  look 0 2.0 4
at 0.80 hips 0 .96 -.02  lean 14   ball 0 1.38 .32
at 0.94 hips 0 .72 -.10  lean 30 0 10   ball .02 1.22 .34   look 1 1.6 5
at 1.12 hips 0 .86 -.05  lean 18   ball .08 1.10 .34
at 0.12 rhand .40 1.42 .32 fwd   lhand -.40 1.42 .32 fwd
