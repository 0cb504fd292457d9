# goes on from the "cancel" of dunk_alleyoop: the hands close on nothing, and he looks after the ball
length 1.20
at 0.00 root 0 0
at 0.70 root 0 .44
at 1.20 root 0 .48
jump -0.20 0.70
plant L -0.30 -0.20  -.16 .00
plant R -0.30 -0.20   .16 .00
plant L 0.70 1.20  -.20 .05 -8
plant R 0.70 1.20   .20 .02 8
event 0.70 land
at 0.00 hips 0 1.03 0    lean -8   look 0 3.6 1.2   rhand .22 2.28 .14 fwd  lhand -.22 2.28 .14 fwd
at 0.00 lfoot -.22 .30 -.36 40  rfoot .22 .28 -.34 40
at 0.14 lean -10         rhand .08 2.30 .20 in   lhand -.08 2.30 .20 in
at 0.40 lean 4           rhand .34 1.96 .36 fwd  lhand -.34 1.96 .36 fwd   look .8 2.6 3
at 0.70 hips 0 .98 -.03  lean 10   rhand .50 1.45 .16 down   lhand -.50 1.45 .16 down
at 0.84 hips 0 .74 -.08  lean 28   rhand .56 .98 .10 down    lhand -.56 .98 .10 down
at 1.20 hips 0 .92 -.02  lean 8    rhand .34 .92 .12 rest    lhand -.34 .92 .12 rest
