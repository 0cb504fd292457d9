# sways, the pompoms before the chest
length 2.40 loop
plant L 0 2.40 -.18 .02 -12
plant R 0 2.40  .18 .00  12
at 0.00 grip 80
at 0.00 hips .05 .95 0      lean 3 -4      rhand .28 1.26 .36 fist   lhand -.30 1.16 .34 fist   look 0 1.75 6
at 0.60 hips -.05 .95 0     lean 3 4       rhand .30 1.16 .34 fist   lhand -.28 1.26 .36 fist
at 1.20 hips .05 .95 0      lean 3 -4      rhand .28 1.26 .36 fist   lhand -.30 1.16 .34 fist
at 1.80 hips -.05 .95 0     lean 3 4       rhand .30 1.16 .34 fist   lhand -.28 1.26 .36 fist
