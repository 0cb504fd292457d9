# his fingers are hot: he shakes them, blows on them, and puts them away
length 4.20
plant L 0 4.20 -.17 .04 -12
plant R 0 4.20 .17 .00  14
at 0.00 hips 0 .95 0       lean 4        rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.35 hips 0 .93 0       lean 6        rhand .46 1.20 .34 down  lhand -.33 .92 .12 rest   look .6 1.3 2
at 0.55 hips 0 .93 0       lean 6        rhand .46 1.30 .34 down  look .6 1.3 2
at 0.75 hips 0 .93 0       lean 6        rhand .46 1.16 .34 down
at 0.95 hips 0 .93 0       lean 6        rhand .46 1.30 .34 down
at 1.15 hips 0 .93 0       lean 6        rhand .46 1.18 .34 down
at 1.60 hips 0 .94 0       lean 8        rhand .14 1.52 .40 fist  lhand -.33 .92 .12 rest   look .1 1.5 2
at 2.80 hips 0 .94 0       lean 14       rhand .14 1.50 .42 fist  look .1 1.5 2
at 3.15 hips 0 .94 0       lean 4        rhand .34 1.28 .36 fist  lhand -.33 .92 .12 rest   look 0 1.7 4
at 3.50 hips .03 .95 0 4   lean -4 -2 4  rhand .25 1.05 .06 in    lhand -.24 1.05 .06 in    look 0 1.9 4
at 4.20 hips 0 .95 0       lean 4        rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
