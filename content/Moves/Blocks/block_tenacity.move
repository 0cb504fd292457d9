# still in the air, he swats again with the other hand
length 0.84
jump -0.20 0.52
at 0.00 root 0 0
at 0.52 root 0 .10
at 0.84 root 0 .12
plant L -0.30 -0.20  -.16 .04
plant R -0.30 -0.20   .16 0
plant L 0.52 0.84  -.20 .06 -8
plant R 0.52 0.84   .20 .02  8
event 0.02 flash
event 0.16 ball_in
event 0.52 land
event 0.52 ready
at 0.00 hips 0 1.03 0    lean -8 6     lhand -.34 2.20 .12 fwd    rhand .30 2.10 .36 fwd   look 0 2.8 2
at 0.00 lfoot -.18 .20 -.24 40  rfoot .18 .26 -.30 45
at 0.08 lean -12 8       lhand -.24 2.34 .06 fwd
at 0.18 hips 0 1.03 0    lean 10 6     lhand -.04 2.22 .50 flick  rhand .56 1.60 .30 down
at 0.30 lean 20 4        lhand .20 1.84 .60 flick   lfoot -.20 .16 -.14 24  rfoot .18 .10 -.04 20
at 0.52 hips 0 .98 0     lean 10   lhand -.20 1.24 .46 down   rhand .50 1.20 .16 guard
at 0.65 hips 0 .76 -.08  lean 26   lhand -.52 1.04 .24 guard  rhand .52 1.04 .24 guard
at 0.84 hips 0 .86 -.05  lean 18   lhand -.46 1.10 .34 guard  rhand .46 1.10 .32 guard
carry L 0.15 0.17
