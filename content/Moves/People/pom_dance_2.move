# arms wide, together, and wide again
length 2.40
plant L 0 2.40 -.18 .02 -12
plant R 0 2.40  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.40 hips 0 .90 0        lean 0         rhand .76 1.50 .14 fist   lhand -.76 1.50 .14 fist
at 0.80 hips 0 .96 0        lean 4         rhand .24 1.50 .60 fist   lhand -.24 1.50 .60 fist
at 1.20 hips 0 .90 0        lean 0         rhand .76 1.50 .14 fist   lhand -.76 1.50 .14 fist
at 1.70 hips 0 .97 0        lean -6        rhand .50 2.06 .12 fist   lhand -.50 2.06 .12 fist
at 2.40 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
