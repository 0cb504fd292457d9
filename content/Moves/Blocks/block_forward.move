# one hand, high and out in front, then the swat. Quick enough for who jumps as the shooter leaves the floor.
length 1.05
jump 0.17 0.77
at 0.00 root 0 0
at 0.17 root 0 .10
at 0.40 root 0 .38
at 0.77 root 0 .60
at 1.05 root 0 .66
plant L 0.00 0.17  -.16 .04
plant R 0.00 0.17   .16 0
plant L 0.77 1.05  -.20 .06 -8
plant R 0.77 1.05   .20 .02  8
event 0.17 jump
event 0.40 ball_in
event 0.77 land
event 0.77 ready
event 0.30 cancel
at 0.00 hips 0 .82 -.06  lean 20   rhand .44 1.16 .34 guard  lhand -.46 1.10 .34 guard  look 0 2.8 2
at 0.06 hips 0 .79 -.07  lean 21
at 0.17 hips 0 1.03 0    lean 4    rhand .34 1.72 .42 fwd    lhand -.50 1.30 .20 guard
at 0.33 hips 0 1.03 0    lean -10 -8   rhand .22 2.36 .12 fwd
at 0.33 lhand -.60 1.16 .02 rest   rfoot .18 .30 -.36 45  lfoot -.18 .06 -.10 30
at 0.43 hips 0 1.03 0    lean 8 -6     rhand .04 2.22 .50 flick
at 0.55 lean 18 -4    rhand -.22 1.84 .60 flick   rfoot .20 .16 -.14 24  lfoot -.18 .08 -.02 20
at 0.77 hips 0 .98 0     lean 10   rhand .20 1.24 .46 down   lhand -.50 1.20 .16 guard
at 0.89 hips 0 .78 -.08  lean 24   rhand .52 1.04 .24 guard  lhand -.52 1.04 .24 guard
at 1.05 hips 0 .86 -.05  lean 18   rhand .46 1.10 .32 guard  lhand -.46 1.10 .34 guard
carry R 0.39 0.41
