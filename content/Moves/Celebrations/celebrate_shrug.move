# what did you expect? A nod to either side
length 4.20
plant L 0 4.20 -.17 .04 -12
plant R 0 4.20 .17 .00  14
at 0.00 hips 0 .95 0        lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.36 hips .03 .94 0 6    lean -4 4 4     rhand .56 1.22 .24 up    lhand -.56 1.22 .24 up    look 1 1.8 4
at 0.66 hips -.03 .94 0 -6  lean -6 -4 -4   rhand .60 1.30 .22 up    lhand -.60 1.30 .22 up    look -1 1.8 4
at 1.10 hips 0 .94 0        lean -4         rhand .56 1.22 .24 up    lhand -.56 1.22 .24 up
at 1.60 hips 0 .95 0        lean 4          rhand .33 .92 .12 rest   lhand -.33 .92 .12 rest   look 0 1.7 5
at 2.02 hips .03 .95 0  lean -6 -2 -6  rhand .25 1.05 .06 in  lhand -.24 1.05 .06 in  look -1.5 2.2 4
at 2.43 hips .03 .95 0  lean 2 -2 -6  rhand .25 1.05 .06 in  lhand -.24 1.05 .06 in  look -1.5 1 4
at 2.85 hips 0 .95 0  lean -6 0 0  rhand .25 1.05 .06 in  lhand -.24 1.05 .06 in  look 0 2.3 4
at 3.26 hips -.03 .95 0  lean 2 2 6  rhand .25 1.05 .06 in  lhand -.24 1.05 .06 in  look 1.5 1 4
at 3.73 hips -.03 .95 0  lean -6 2 6  rhand .25 1.05 .06 in  lhand -.24 1.05 .06 in  look 1.5 2.2 4
at 4.20 hips 0 .95 0     lean 4      rhand .33 .92 .12 rest   lhand -.33 .92 .12 rest   look 0 1.7 5
