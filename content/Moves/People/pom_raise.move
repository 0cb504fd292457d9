# both arms up, held
length 1.60
plant L 0 1.60 -.18 .02 -12
plant R 0 1.60  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.20 hips 0 .88 0        lean 8         rhand .44 1.34 .34 fist   lhand -.44 1.34 .34 fist
at 0.50 hips 0 .98 0        lean -8        rhand .50 2.06 .12 fist   lhand -.50 2.06 .12 fist   look 0 2.6 4
at 1.00 hips 0 .96 0        lean -6        rhand .56 2.00 .14 fist   lhand -.56 2.00 .14 fist
at 1.60 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
