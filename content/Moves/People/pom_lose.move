# has lost: hides her face, then lets everything hang
length 4.80
plant L 0 4.80 -.18 .02 -12
plant R 0 4.80  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.40 hips 0 .93 -.03     lean 12        rhand .17 1.56 .38 fist   lhand -.17 1.56 .38 fist   look 0 .8 2
at 1.50 hips 0 .92 -.03     lean 16        rhand .17 1.52 .40 fist   lhand -.17 1.52 .40 fist
at 2.30 hips 0 .92 -.03     lean 26        rhand .30 .82 .22 fist   lhand -.30 .82 .22 fist   look -.5 .2 1.4
at 3.20 hips 0 .92 -.03     lean 28        rhand .30 .82 .22 fist   lhand -.30 .82 .22 fist   look .5 .2 1.4
at 4.10 hips 0 .92 -.03     lean 26        rhand .30 .82 .22 fist   lhand -.30 .82 .22 fist   look -.4 .2 1.4
at 4.80 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
