# cannot bear to look
length 1.80
plant L 0 1.80 -.18 .02 -12
plant R 0 1.80  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.30 hips 0 .90 -.06     lean -6        rhand .17 1.62 .32 fist   lhand -.17 1.62 .32 fist
at 0.80 hips .03 .88 -.06 16 lean 14 0 16   rhand .22 1.50 .38 fist   lhand -.04 1.50 .42 fist   look 2 1 3
at 1.20 hips .03 .88 -.06 12 lean 14 0 12   rhand .22 1.50 .38 fist   lhand -.04 1.50 .42 fist
at 1.80 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
