# takes the shot out of the air with both hands
length 1.10
at 0.00 root 0 0
at 0.17 root 0 .10
at 0.40 root 0 .38
at 0.77 root 0 .58
at 1.10 root 0 .64
jump 0.17 0.77
plant L 0.00 0.17  -.16 .04
plant R 0.00 0.17   .16 0
plant L 0.77 1.10  -.22 .06 -8
plant R 0.77 1.10   .22 .02  8
carry B 0.40 1.10
event 0.17 jump
event 0.40 ball_in
event 0.77 land
event 0.77 ready
at 0.00 hips 0 .82 -.06  lean 20   ball .04 2.34 .24   look 0 2.8 2   rhand .44 1.16 .34 guard  lhand -.46 1.10 .34 guard
at 0.06 hips 0 .79 -.07  lean 21
at 0.17 hips 0 1.03 0    lean 4    rhand .32 1.72 .42 fwd    lhand -.34 1.68 .42 fwd
at 0.40 hips 0 1.03 0    lean -4   ball .04 2.34 .24   rfoot .18 .24 -.30 40  lfoot -.18 .10 -.14 30
at 0.60 lean 8   ball .02 1.80 .36
at 0.77 hips 0 .96 0     lean 12   ball 0 1.40 .34
at 0.90 hips 0 .78 -.08  lean 26   ball .04 1.16 .34
at 1.10 hips 0 .88 -.04  lean 18   ball .10 1.08 .34   look 0 1.6 5
