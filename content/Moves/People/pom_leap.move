# a leap with both arms high, and a shake on top
length 2.60
hop 0.38 0.86
plant L 0 0.38 -.18 .02 -12
plant R 0 0.38  .18 .00  12
plant L 0.86 2.60 -.18 .02 -12
plant R 0.86 2.60  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.22 hips 0 .80 -.05     lean 20        rhand .46 .92 .14 fist   lhand -.46 .92 .14 fist
at 0.40 hips 0 1.01 0       lean 0         rhand .52 1.66 .30 fist   lhand -.52 1.66 .30 fist
at 0.60 hips 0 1.02 0       lean -10       rhand .50 2.06 .12 fist   lhand -.50 2.06 .12 fist   look 0 2.6 4
at 0.86 hips 0 .98 0        lean 0         rhand .50 2.06 .12 fist   lhand -.50 2.06 .12 fist
at 1.02 hips 0 .84 -.03     lean 12        rhand .52 1.66 .30 fist   lhand -.52 1.66 .30 fist
at 1.35 hips -.06 .96 0     lean -4 8      rhand .50 2.06 .12 fist   lhand -.52 1.66 .30 fist
at 1.70 hips .06 .96 0      lean -4 -8     rhand .52 1.66 .30 fist   lhand -.50 2.06 .12 fist
at 2.05 hips -.05 .96 0     lean -4 6      rhand .50 2.06 .12 fist   lhand -.52 1.66 .30 fist
at 2.60 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
