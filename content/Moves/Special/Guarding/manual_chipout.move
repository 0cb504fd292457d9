# up with both hands, and the ball is batted back over the head out of an arched back
length 1.08
at 0.00 root 0 0
at 0.12 root 0 .06
at 0.38 root 0 .60
at 1.08 root 0 .80
jump 0.12 0.76
plant L 0.00 0.12  -.19 .02 -6
plant R 0.00 0.12   .19 .00  6
plant L 0.76 1.08  -.24 .05 -12
plant R 0.76 1.08   .24 .02  12
carry B 0.37 0.39
event 0.12 jump
event 0.38 ball_in
event 0.76 land
at 0.38 ball 0 2.36 .06
at 0.00 hips 0 .82 -.06  lean 20   rhand .42 1.26 .36 fwd   lhand -.42 1.26 .36 fwd   look 0 3.4 1.2
at 0.14 hips 0 1.03 0    lean 4    rhand .34 1.76 .42 fwd   lhand -.34 1.76 .42 fwd
at 0.30 hips 0 1.03 0    lean 0    rhand .20 2.22 .26 fwd   lhand -.20 2.22 .26 fwd
at 0.50 hips 0 1.03 .06  lean -28  rhand .26 2.16 -.36 fwd  lhand -.26 2.16 -.36 fwd   lfoot -.16 .48 -.46 60  rfoot .16 .48 -.46 60
at 0.64 lean -8          rhand .66 1.86 .04 fwd   lhand -.66 1.86 .04 fwd
at 0.76 hips 0 .96 -.02  lean 10   rhand .66 1.40 .20 down  lhand -.66 1.40 .20 down   look 0 2.0 4
at 0.90 hips 0 .76 -.08  lean 26   rhand .52 1.02 .14 down  lhand -.52 1.02 .14 down
at 1.08 hips 0 .90 -.03  lean 12   rhand .36 1.04 .28 in    lhand -.36 1.04 .28 in
