# square to the rim, rocks the ball from hand to hand
length 0.72 loop
plant L 0 0.72  -.34 .06 -14
plant R 0 0.72   .34 .02  14
bounce RL 0.00 0.26
carry  L 0.26 0.36
bounce LR 0.36 0.62
carry  R 0.62 0.72
at 0.00 hips .06 .76 -.08 8   lean 30 6 6    rhand .40 .74 .40 down  lhand -.36 .82 .40 down  look 0 1.7 5
at 0.26 hips -.05 .78 -.08 -6 lean 28 -4 -4  rhand .34 .80 .42 down  lhand -.46 .86 .36 down
at 0.36 hips -.06 .76 -.08 -8 lean 30 -6 -6  rhand .36 .82 .40 down  lhand -.40 .74 .40 down
at 0.62 hips .05 .78 -.08 6   lean 28 4 4    rhand .46 .86 .36 down  lhand -.34 .80 .42 down
