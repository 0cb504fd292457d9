# makes a step of his hands, and heaves his partner up
length 1.10
plant L 0 1.10  -.28 .04 -14
plant R 0 1.10   .28 .02  14
at 0.00 hips 0 .86 -.04   lean 18   rhand .26 .96 .36 in   lhand -.26 .96 .36 in   look 0 1.6 4
at 0.24 hips 0 .66 -.14   lean 34   rhand .08 .62 .46 lay  lhand -.08 .62 .46 lay
at 0.42 hips 0 .88 -.04   lean 10   rhand .12 1.36 .56 lay  lhand -.12 1.36 .56 lay
at 0.60 hips 0 .98 .02    lean -8   rhand .18 2.06 .30 lay  lhand -.18 2.06 .30 lay   look 0 3.4 1.5
at 0.84 rhand .40 1.56 .44 down  lhand -.40 1.56 .44 down
at 1.10 hips 0 .93 -.02   lean 8    rhand .34 .96 .18 rest  lhand -.34 .96 .18 rest   look 0 1.8 4
