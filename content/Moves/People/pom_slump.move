# the arms sink, and the head
length 2.40
plant L 0 2.40 -.18 .02 -12
plant R 0 2.40  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.30 hips 0 .96 0        lean -6        rhand .17 1.62 .32 fist   lhand -.17 1.62 .32 fist   look 0 2.6 3
at 1.00 hips 0 .92 -.03     lean 26        rhand .30 .82 .22 fist   lhand -.30 .82 .22 fist   look -.5 .2 1.4
at 1.70 hips 0 .92 -.03     lean 28        rhand .30 .82 .22 fist   lhand -.30 .82 .22 fist   look .5 .2 1.4
at 2.40 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
