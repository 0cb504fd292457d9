# a wall of both hands, as at the net, and both slam down
length 1.10
jump 0.16 0.80
at 0.00 root 0 0
at 0.16 root .01 .10
at 0.40 root .10 .56
at 0.80 root .14 .80
at 1.10 root .14 .86
plant L 0.00 0.16  -.16 .04
plant R 0.00 0.16   .16 0
plant L 0.80 1.10  -.22 .06 -8
plant R 0.80 1.10   .22 .02  8
carry B 0.39 0.41
event 0.16 jump
event 0.24 second_block
event 0.40 ball_in
event 0.80 land
at 0.40 ball 0 2.28 .34
at 0.00 hips 0 .82 -.06  lean 20   rhand .44 1.20 .36 fwd    lhand -.44 1.20 .36 fwd   look 0 2.8 2
at 0.06 hips 0 .79 -.07  lean 21
at 0.16 hips 0 1.03 0    lean 4    rhand .34 1.76 .42 fwd    lhand -.34 1.76 .42 fwd
at 0.31 hips 0 1.03 0    lean -16  rhand .20 2.30 .06 fwd    lhand -.20 2.30 .06 fwd
at 0.33 rfoot .14 .50 -.44 60   lfoot -.14 .50 -.44 60
at 0.48 hips 0 1.03 0    lean 12   rhand .16 2.16 .56 flick  lhand -.16 2.16 .56 flick
at 0.62 lean 30    rhand .22 1.50 .72 down   lhand -.22 1.50 .72 down   rfoot .20 .16 .16 10   lfoot -.20 .16 .16 10
at 0.80 hips 0 .98 0     lean 16   rhand .36 1.10 .44 down   lhand -.36 1.10 .44 down
at 0.93 hips 0 .76 -.08  lean 26   rhand .52 1.02 .24 guard  lhand -.52 1.02 .24 guard
at 1.10 hips 0 .86 -.05  lean 18   rhand .46 1.10 .32 guard  lhand -.46 1.10 .34 guard
