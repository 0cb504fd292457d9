# rolls the pompoms low, and throws them up with the ball
length 3.90
plant L 0 3.90 -.18 .02 -12
plant R 0 3.90  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.40 hips 0 .86 -.04     lean 16        rhand .22 1.02 .36 fist   lhand -.22 1.20 .46 fist
at 0.75 hips 0 .86 -.04     lean 16        rhand .22 1.20 .46 fist   lhand -.22 1.02 .36 fist
at 1.10 hips 0 .86 -.04     lean 16        rhand .22 1.02 .36 fist   lhand -.22 1.20 .46 fist
at 1.45 hips 0 .86 -.04     lean 16        rhand .22 1.20 .46 fist   lhand -.22 1.02 .36 fist
at 1.80 hips 0 .86 -.04     lean 16        rhand .22 1.02 .36 fist   lhand -.22 1.20 .46 fist
at 2.15 hips 0 .86 -.04     lean 16        rhand .22 1.20 .46 fist   lhand -.22 1.02 .36 fist
at 2.50 hips 0 .86 -.04     lean 16        rhand .22 1.02 .36 fist   lhand -.22 1.20 .46 fist
at 2.85 hips 0 .92 0        lean 6         rhand .52 1.66 .30 fist   lhand -.52 1.66 .30 fist
at 3.10 hips 0 .98 0        lean -8        rhand .50 2.06 .12 fist   lhand -.50 2.06 .12 fist   look 0 3 5
at 3.40 hips 0 .97 0        lean -6        rhand .50 2.06 .12 fist   lhand -.50 2.06 .12 fist
at 3.90 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
