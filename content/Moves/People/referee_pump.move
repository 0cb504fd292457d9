# both arms, twice, and a roar
length 2.10
plant L 0 2.10 -.26 .04 -14
plant R 0 2.10 .26 .00  14
at 0.00 hips 0 .94 0     lean 6     rhand .33 .90 .10 rest    lhand -.33 .90 .10 rest    look 0 1.7 5   grip 20
at 0.24 hips 0 .86 -.04  lean 18    rhand .50 1.00 .26 fist   lhand -.50 1.00 .26 fist   grip 80
at 0.44 hips 0 .94 0     lean -8    rhand .50 1.74 .06 fist   lhand -.50 1.74 .06 fist   look 0 2.2 4
at 0.80 hips 0 .94 0     lean -6    rhand .48 1.70 .08 fist   lhand -.48 1.70 .08 fist
at 1.04 hips 0 .84 -.05  lean 24    rhand .44 1.10 .34 fist   lhand -.44 1.10 .34 fist   look 0 1.5 4
at 1.26 hips 0 .95 0     lean -12   rhand .52 1.78 .04 fist   lhand -.52 1.78 .04 fist   look 0 2.4 4
at 1.70 hips 0 .94 0     lean -8    rhand .50 1.74 .06 fist   lhand -.50 1.74 .06 fist
at 2.10 hips 0 .95 0     lean 4     rhand .34 .92 .12 rest    lhand -.34 .92 .12 rest    grip 15  look 0 1.7 6
