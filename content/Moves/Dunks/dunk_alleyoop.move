# up to the lob with both hands, and down through the ring with it
length 1.60
at 0.00 root 0 0
at 0.04 root 0 .02
at 0.28 root 0 .60
at 0.60 root 0 .90
at 1.00 root 0 1.06
at 1.60 root 0 1.10
jump 0.04 1.00
fit rim_out 3.12
plant L 0.00 0.04  -.16 .00
plant R 0.00 0.04   .16 .00
plant L 1.00 1.60  -.20 .05 -8
plant R 1.00 1.60   .20 .02 8
carry B 0.18 0.60
event 0.04 jump
event 0.16 cancel
event 0.18 ball_in
event 0.60 rim_out
effect 0.60 dunkTwohand
event 0.60 ball_out
event 0.60 nomark_effect
event 1.00 land
camera 0.02 zoomIn
camera 1.00 zoomOutNoGoal
at 0.00 hips 0 .94 -.02  lean 10   ball 0 2.36 .26   look 0 3.6 1.2   rhand .32 1.80 .36 fwd  lhand -.32 1.80 .36 fwd
at 0.06 hips 0 1.02 0    lean 4
at 0.14 rhand .20 2.30 .26 fwd  lhand -.20 2.30 .26 fwd
at 0.18 ball 0 2.36 .26
at 0.28 hips 0 1.03 0    lean -2   lfoot -.22 .34 -.40 40  rfoot .22 .30 -.38 40
at 0.42 hips 0 1.02 0    lean -14  ball 0 2.30 .00
at 0.54 hips 0 1.02 0    lean 8    ball 0 2.36 .40
at 0.60 hips 0 1.02 0    lean 18   ball 0 2.18 .52   lfoot -.28 .36 .14 10  rfoot .28 .34 .16 10
at 0.68 rhand .17 2.05 .48 flick  lhand -.17 2.05 .48 flick
at 1.00 hips 0 .98 -.03  lean 10   rhand .50 1.45 .16 down   lhand -.50 1.45 .16 down   look 0 1.6 4
at 1.14 hips 0 .74 -.08  lean 28   rhand .56 .98 .10 down    lhand -.56 .98 .10 down
at 1.60 hips 0 .92 -.02  lean 8    rhand .34 .92 .12 rest    lhand -.34 .92 .12 rest
