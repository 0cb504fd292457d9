# both arms swing from side to side
length 2.40
plant L 0 2.40 -.18 .02 -12
plant R 0 2.40  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.50 hips -.08 .92 0 14  lean 2 8 14    rhand .76 1.50 .14 fist   lhand -.06 1.44 .42 fist
at 0.85 hips 0 .96 0        lean 4         rhand .24 1.50 .60 fist   lhand -.24 1.50 .60 fist
at 1.20 hips .08 .92 0 -14  lean 2 -8 -14  rhand .06 1.44 .42 fist   lhand -.76 1.50 .14 fist
at 1.80 hips -.06 .93 0 10  lean 2 6 10    rhand .52 1.66 .30 fist   lhand -.28 1.26 .36 fist
at 2.40 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
