# straight up without a wind-up, for the ball is off the rim already: one hand taps it away
length 1.08
at 0.00 root 0 0
at 0.12 root 0 .06
at 0.40 root 0 .60
at 1.08 root 0 .80
jump 0.12 0.76
plant L 0.00 0.12  -.19 .02 -6
plant R 0.00 0.12   .19 .00  6
plant L 0.76 1.08  -.24 .05 -12
plant R 0.76 1.08   .24 .02  12
carry R 0.39 0.42
event 0.12 jump
event 0.40 ball_in
event 0.76 land
event 0.3 skillName
at 0.00 hips 0 .82 -.06  lean 20   rhand .42 1.30 .34 fwd   lhand -.42 1.16 .26 fwd   look 0 3.4 1.6
at 0.14 hips 0 1.03 0    lean 2    rhand .32 1.82 .32 fwd   lhand -.42 1.40 .26 guard
at 0.34 hips 0 1.03 0    lean -6 -6   rhand .18 2.32 .14 fwd   lhand -.50 1.40 .20 guard   lfoot -.20 .16 -.26 30  rfoot .20 .20 -.30 34
at 0.48 lean 6 -4        rhand .20 2.18 .42 flick
at 0.76 hips 0 .96 -.02  lean 12   rhand .50 1.50 .30 down  lhand -.50 1.36 .20 down   look 0 2.0 4
at 0.90 hips 0 .76 -.08  lean 26   rhand .52 1.02 .14 down  lhand -.52 1.02 .14 down
at 1.08 hips 0 .90 -.03  lean 12   rhand .36 1.04 .28 in    lhand -.36 1.04 .28 in
