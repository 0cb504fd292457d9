# one arm up and the other on the hip, in turn
length 2.40
plant L 0 2.40 -.18 .02 -12
plant R 0 2.40  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.45 hips -.08 .93 0     lean 0 8       rhand .50 2.06 .12 fist   lhand -.36 1.00 .06 fist
at 0.90 hips 0 .90 0        lean 6         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist
at 1.35 hips .08 .93 0      lean 0 -8      rhand .36 1.00 .06 fist   lhand -.50 2.06 .12 fist
at 1.85 hips .06 .94 0      lean 0 -6      rhand .36 1.00 .06 fist   lhand -.52 1.96 .16 fist
at 2.40 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
