# takes the shot out of the air with both hands
length 1.20
at 0.00 root 0 0
at 0.26 root 0 .14
at 0.52 root 0 .44
at 0.86 root 0 .66
at 1.20 root 0 .74
jump 0.26 0.86
plant L 0.00 0.26  -.16 .04
plant R 0.00 0.26   .16 0
plant L 0.86 1.20  -.22 .06 -8
plant R 0.86 1.20   .22 .02  8
carry B 0.52 1.20
event 0.26 jump
event 0.30 ready
event 0.52 ball_in
event 0.86 land
at 0.00 hips 0 .84 -.06  lean 18   ball .04 2.34 .24   look 0 2.8 2   rhand .42 1.20 .30 guard  lhand -.46 1.10 .34 guard
at 0.12 hips 0 .76 -.08  lean 24   rhand .46 1.00 .10 guard  lhand -.46 1.04 .20 guard
at 0.26 hips 0 1.03 0    lean 2    rhand .26 1.90 .22 fwd    lhand -.28 1.80 .22 fwd
at 0.52 hips 0 1.03 0    lean -4   ball .04 2.34 .24   rfoot .18 .24 -.30 40  lfoot -.18 .10 -.14 30
at 0.70 lean 8   ball .02 1.80 .36
at 0.86 hips 0 .96 0     lean 12   ball 0 1.40 .34
at 1.00 hips 0 .78 -.08  lean 26   ball .04 1.16 .34
at 1.20 hips 0 .88 -.04  lean 18   ball .10 1.08 .34   look 0 1.6 5
