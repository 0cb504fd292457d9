# a finger to the lips, left and right: silence, please. Then a hand behind the ear
length 4.20
plant L 0 4.20 -.17 .04 -12
plant R 0 4.20 .17 .00  14
at 0.00 hips 0 .95 0        lean 4         rhand .33 .90 .10 rest    lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.30 hips 0 .94 0        lean 2         rhand .34 1.28 .40 edge   lhand -.33 .92 .12 rest   look -.6 1.7 4
at 0.65 hips .02 .93 0 -8   lean 6 -2 -8   rhand .07 1.44 .34 edge   lhand -.33 .92 .12 rest   look -1.5 1.7 4
at 1.20 hips .02 .93 0 -8   lean 6 -2 -8   rhand .07 1.44 .34 edge   look -1.5 1.7 4
at 1.70 hips -.02 .93 0 8   lean 6 2 8     rhand .09 1.44 .34 edge   look 1.5 1.7 4
at 2.15 hips -.02 .93 0 8   lean 6 2 8     rhand .09 1.44 .34 edge   look 1.5 1.7 4
at 2.60 hips 0 .94 0        lean 2         rhand .40 1.30 .34 fist   lhand -.33 .92 .12 rest   look 0 1.8 4
at 3.00 hips .04 .93 0      lean 6 10 0    rhand .34 1.74 .12 fwd    lhand -.33 .92 .12 rest   look -1 1.8 4
at 3.55 hips .04 .93 0      lean 6 10 0    rhand .34 1.74 .12 fwd    look -1 1.8 4
at 4.20 hips 0 .95 0        lean 4         rhand .33 .90 .10 rest    lhand -.33 .90 .10 rest   look 0 1.7 5
