# runs into a screen and feels his way around it
length 0.80
plant L 0 0.80 -.24 .06 -10
plant R 0 0.80 .24 -.02  14
at 0.00 hips 0 .86 .02    lean 20        rhand .34 1.30 .44 push  lhand -.34 1.30 .44 push  look 0 1.6 3
at 0.14 hips 0 .86 -.08   lean -4 4 6    rhand .36 1.36 .34 push  lhand -.36 1.36 .34 push
at 0.40 hips .04 .84 -.05 lean 10 8 10   rhand .44 1.24 .30 push  lhand -.30 1.30 .40 push
at 0.80 hips 0 .86 -.04   lean 18        rhand .40 1.10 .32 guard lhand -.40 1.12 .32 guard
