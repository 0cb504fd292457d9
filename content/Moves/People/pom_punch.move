# punches the air twice
length 1.70
plant L 0 1.70 -.18 .02 -12
plant R 0 1.70  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.35 hips -.06 .96 0     lean -4 6      rhand .50 2.06 .12 fist   lhand -.36 1.00 .06 fist   look 0 2.4 4
at 0.65 hips 0 .88 0        lean 8         rhand .52 1.66 .30 fist   lhand -.36 1.00 .06 fist
at 0.95 hips -.06 .96 0     lean -4 6      rhand .50 2.06 .12 fist   lhand -.36 1.00 .06 fist
at 1.70 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
