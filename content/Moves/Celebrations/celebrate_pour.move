# pours a cup from high up, drinks it, and shows that it is empty
length 4.20
plant L 0 4.20 -.17 .06 -12
plant R 0 4.20 .17 .00  12
at 0.00 hips 0 .95 0      lean 4         rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5   grip 20
at 0.45 hips 0 .94 0      lean 4         rhand .36 1.50 .40 fist  lhand -.20 1.10 .44 fist  look 0 1.3 2   grip 70
at 0.95 hips 0 .94 0      lean -4 4 0    rhand .22 1.94 .36 down  lhand -.06 1.02 .46 fist  look 0 1.1 2
at 1.65 hips 0 .93 0      lean 2 4 0     rhand .20 1.66 .42 down  lhand -.06 1.02 .46 fist  look 0 1.1 2
at 2.10 hips 0 .94 0      lean 2         rhand .34 1.20 .30 rest  lhand -.14 1.24 .44 fist  look 0 1.6 4
at 2.50 hips 0 .95 0      lean -14       rhand .33 .94 .14 rest   lhand -.10 1.64 .34 fist  look 0 2.6 4
at 2.95 hips 0 .95 0      lean -14       rhand .33 .94 .14 rest   lhand -.10 1.66 .34 fist  look 0 2.6 4
at 3.40 hips 0 .94 0 -8   lean 6 0 -8    rhand .33 .94 .14 rest   lhand -.34 1.44 .60 fist  look -.6 1.6 4
at 3.70 hips 0 .94 0 -8   lean 6 0 -8    lhand -.34 1.40 .60 fist look -.6 1.6 4
at 4.20 hips 0 .95 0      lean 4         rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5   grip 15
