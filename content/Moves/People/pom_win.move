# has won: waves both arms overhead for as long as the ending lasts
length 4.80
plant L 0 4.80 -.18 .02 -12
plant R 0 4.80  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.45 hips -.08 .92 0     lean -4 10     rhand .50 2.06 .12 fist   lhand -.52 1.66 .30 fist   look 0 2.2 4
at 0.85 hips .08 .92 0      lean -4 -10    rhand .52 1.66 .30 fist   lhand -.50 2.06 .12 fist   look 0 2.2 4
at 1.25 hips -.08 .92 0     lean -4 10     rhand .50 2.06 .12 fist   lhand -.52 1.66 .30 fist   look 0 2.2 4
at 1.65 hips .08 .92 0      lean -4 -10    rhand .52 1.66 .30 fist   lhand -.50 2.06 .12 fist   look 0 2.2 4
at 2.05 hips -.08 .92 0     lean -4 10     rhand .50 2.06 .12 fist   lhand -.52 1.66 .30 fist   look 0 2.2 4
at 2.45 hips .08 .92 0      lean -4 -10    rhand .52 1.66 .30 fist   lhand -.50 2.06 .12 fist   look 0 2.2 4
at 2.85 hips -.08 .92 0     lean -4 10     rhand .50 2.06 .12 fist   lhand -.52 1.66 .30 fist   look 0 2.2 4
at 3.25 hips .08 .92 0      lean -4 -10    rhand .52 1.66 .30 fist   lhand -.50 2.06 .12 fist   look 0 2.2 4
at 3.65 hips -.08 .92 0     lean -4 10     rhand .50 2.06 .12 fist   lhand -.52 1.66 .30 fist   look 0 2.2 4
at 4.05 hips .08 .92 0      lean -4 -10    rhand .52 1.66 .30 fist   lhand -.50 2.06 .12 fist   look 0 2.2 4
at 4.80 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
