# throws the pompoms down and puts them on her hips
length 1.80
plant L 0 1.80 -.18 .02 -12
plant R 0 1.80  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.25 hips 0 .97 0        lean -4        rhand .52 1.66 .30 fist   lhand -.52 1.66 .30 fist
at 0.55 hips 0 .86 -.04     lean 18        rhand .46 .92 .14 fist   lhand -.46 .92 .14 fist
at 0.90 hips .06 .95 0      lean 4 -5      rhand .36 1.00 .06 fist   lhand -.36 1.00 .06 fist   look -1.5 1.7 4
at 1.30 hips .06 .95 0      lean 4 -5      rhand .36 1.00 .06 fist   lhand -.36 1.00 .06 fist   look 1.5 1.7 4
at 1.80 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
