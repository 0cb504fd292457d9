# from the floor: takes the miss at the top of his reach, pulls it behind his head and throws it down
length 1.70
at 0.00 root 0 0
at 0.16 root 0 .06
at 0.42 root 0 .40
at 0.78 root 0 1.10
at 1.14 root 0 1.26
at 1.70 root 0 1.30
jump 0.16 1.14
fit rim_out 3.12
plant L 0.00 0.16  -.16 .00
plant R 0.00 0.16   .16 .00
plant L 1.14 1.70  -.20 .05 -8
plant R 1.14 1.70   .20 .02 8
carry B 0.42 0.78
event 0.16 jump
event 0.42 ball_in
event 0.78 rim_out
effect 0.78 dunk
event 0.78 ball_out
event 0.78 nomark_effect
event 1.14 land
camera 0.02 fadeIn
camera 0.02 zoomIn
camera 0.88 fadeOut
camera 1.14 zoomOutNoGoal
at 0.00 hips 0 .82 -.06  lean 20   ball 0 2.30 .10   look 0 3.2 1.6   rhand .44 1.16 .34 guard  lhand -.46 1.10 .34 guard
at 0.06 hips 0 .79 -.07  lean 21
at 0.18 hips 0 1.03 0    lean 4    rhand .32 1.72 .42 fwd    lhand -.34 1.68 .42 fwd
at 0.42 hips 0 1.03 0    lean -8   ball 0 2.30 .06   lfoot -.20 .26 -.34 40  rfoot .20 .22 -.30 40
at 0.60 hips 0 1.02 0    lean -18  ball 0 2.24 -.10  lfoot -.40 .44 -.36 40  rfoot .40 .44 -.36 40
at 0.72 hips 0 1.02 0    lean 8    ball 0 2.36 .40
at 0.78 hips 0 1.02 0    lean 18   ball 0 2.18 .52
at 0.86 rhand .17 2.05 .48 flick  lhand -.17 2.05 .48 flick
at 1.14 hips 0 .98 -.03  lean 10   rhand .50 1.45 .16 down   lhand -.50 1.45 .16 down
at 1.28 hips 0 .74 -.08  lean 28   rhand .56 .98 .10 down    lhand -.56 .98 .10 down
at 1.70 hips 0 .92 -.02  lean 8    rhand .34 .92 .12 rest    lhand -.34 .92 .12 rest
