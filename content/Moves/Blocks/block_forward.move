# one hand, high and out in front, then the swat
length 1.15
jump 0.26 0.86
at 0.00 root 0 0
at 0.26 root 0 .14
at 0.52 root 0 .46
at 0.86 root 0 .70
at 1.15 root 0 .76
plant L 0.00 0.26  -.16 .04
plant R 0.00 0.26   .16 0
plant L 0.86 1.15  -.20 .06 -8
plant R 0.86 1.15   .20 .02  8
event 0.26 jump
event 0.52 ball_in
event 0.86 land
event 0.30 ready
event 0.62 cancel
at 0.00 hips 0 .84 -.06  lean 18   rhand .42 1.20 .30 guard  lhand -.46 1.10 .34 guard  look 0 2.8 2
at 0.12 hips 0 .76 -.08  lean 24   rhand .46 1.00 .10 guard
at 0.26 hips 0 1.03 0    lean 2    rhand .26 1.90 .22 fwd    lhand -.50 1.30 .20 guard
at 0.44 hips 0 1.03 0    lean -10 -8   rhand .22 2.36 .10 fwd
at 0.44 lhand -.60 1.16 .02 rest   rfoot .18 .30 -.36 45  lfoot -.18 .06 -.10 30
at 0.54 hips 0 1.03 0    lean 8 -6     rhand .04 2.22 .50 flick
at 0.64 lean 18 -4    rhand -.22 1.84 .60 flick   rfoot .20 .16 -.14 24  lfoot -.18 .08 -.02 20
at 0.86 hips 0 .98 0     lean 10   rhand .20 1.24 .46 down   lhand -.50 1.20 .16 guard
at 0.98 hips 0 .78 -.08  lean 24   rhand .52 1.04 .24 guard  lhand -.52 1.04 .24 guard
at 1.15 hips 0 .86 -.05  lean 18   rhand .46 1.10 .32 guard  lhand -.46 1.10 .34 guard
carry R 0.51 0.53
