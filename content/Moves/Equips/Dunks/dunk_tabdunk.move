# takes the rebound above the rim and throws it down in the same flight. It goes on from the height at which
# the rebound hands over, and hardly travels before the catch, at which the game turns its way toward the rim.
length 1.60
at 0.00 root 0 0
at 0.22 root 0 .04
at 0.60 root 0 .90
at 0.98 root 0 1.10
at 1.60 root 0 1.14
jump 0.00 0.98
fit rim_out 3.12
plant L -0.10 0.00  -.16 .00
plant R -0.10 0.00   .16 .00
plant L 0.98 1.60  -.20 .05 -8
plant R 0.98 1.60   .20 .02 8
carry B 0.22 0.60
event 0.22 ball_in
event 0.60 rim_out
effect 0.60 dunk
event 0.60 ball_out
event 0.60 nomark_effect
event 0.98 Reset
event 0.98 land
camera 0.02 zoomIn
camera 0.98 zoomOutNoGoal
at 0.00 hips 0 1.02 0    lean 0    ball 0 2.30 .10   look 0 3.2 1.6   rhand .28 2.00 .16 fwd  lhand -.28 2.00 .16 fwd
at 0.22 hips 0 1.03 0    lean -8   ball 0 2.30 .06   lfoot -.20 .26 -.34 40  rfoot .20 .22 -.30 40
at 0.42 hips 0 1.02 0    lean -14  ball 0 2.26 -.06
at 0.54 hips 0 1.02 0    lean 8    ball 0 2.36 .40
at 0.60 hips 0 1.02 0    lean 18   ball 0 2.18 .52
at 0.68 rhand .17 2.05 .48 flick  lhand -.17 2.05 .48 flick
at 0.98 hips 0 .98 -.03  lean 10   rhand .50 1.45 .16 down   lhand -.50 1.45 .16 down
at 1.12 hips 0 .74 -.08  lean 28   rhand .56 .98 .10 down    lhand -.56 .98 .10 down
at 1.60 hips 0 .92 -.02  lean 8    rhand .34 .92 .12 rest    lhand -.34 .92 .12 rest
