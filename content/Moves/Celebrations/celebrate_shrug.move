# what did you expect?
length 1.60
plant L 0 1.60 -.17 .04 -12
plant R 0 1.60 .17 .00  14
at 0.00 hips 0 .95 0        lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.36 hips .03 .94 0 6    lean -4 4 4     rhand .56 1.22 .24 up    lhand -.56 1.22 .24 up    look 1 1.8 4
at 0.66 hips -.03 .94 0 -6  lean -6 -4 -4   rhand .60 1.30 .22 up    lhand -.60 1.30 .22 up    look -1 1.8 4
at 1.10 hips 0 .94 0        lean -4         rhand .56 1.22 .24 up    lhand -.56 1.22 .24 up
at 1.60 hips 0 .95 0        lean 4          rhand .33 .92 .12 rest   lhand -.33 .92 .12 rest   look 0 1.7 5
