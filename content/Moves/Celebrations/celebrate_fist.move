# leap with the fist up, then both arms raised to the crowd, and a nod
length 4.20
hop 0.30 0.76
plant L 0.00 0.30  -.15 .02
plant R 0.00 0.30   .15 .00
plant L 0.76 4.20  -.24 .04 -14
plant R 0.76 4.20   .24 .00  14
event 0.30 jump
event 0.76 land
at 0.00 hips 0 .95 0     lean 4      rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.9 4   grip 20
at 0.18 hips 0 .76 -.06  lean 26     rhand .30 .82 .20 fist   lhand -.40 .84 .06 fist   grip 80
at 0.34 hips 0 1.02 0    lean -4     rhand .24 1.86 .26 fist  lhand -.34 1.10 .24 fist
at 0.52 hips 0 1.03 0    lean -10    rhand .20 2.20 .08 fist
at 0.52 lhand -.34 1.16 .30 fist   rfoot .16 .44 .10 20  lfoot -.16 .14 -.22 40  look 0 2.6 3
at 0.76 hips 0 .98 0     lean 6      rhand .26 1.60 .34 fist  lhand -.36 1.10 .28 fist
at 0.90 hips 0 .80 -.04  lean 18     rhand .30 1.20 .40 fist  lhand -.40 1.02 .30 fist   grip 80
at 1.15 hips 0 .96 .02   lean -12    rhand .60 1.86 .14 up    lhand -.60 1.86 .14 up     grip 5   look 0 2.3 4
at 1.50 hips 0 .92 .02   lean -4     rhand .56 1.62 .24 up    lhand -.56 1.62 .24 up    look 0 2.1 4
at 1.85 hips 0 .96 .02   lean -12    rhand .60 1.86 .14 up    lhand -.60 1.86 .14 up    look 0 2.3 4
at 2.70 hips 0 .95 .02   lean -10    rhand .58 1.82 .16 up    lhand -.58 1.82 .16 up    look 0 2.3 4
at 3.00 rhand .34 1.36 .34 fist  lhand -.34 1.36 .34 fist
at 3.30 hips 0 .95 0     lean 2      rhand .25 1.05 .06 in    lhand -.24 1.05 .06 in    grip 15  look 0 1.5 4
at 3.75 hips 0 .95 0     lean -6     rhand .25 1.05 .06 in    lhand -.24 1.05 .06 in    look 0 2.1 4
at 4.20 hips 0 .95 0     lean 4      rhand .33 .92 .12 rest   lhand -.33 .92 .12 rest   look 0 1.7 5
