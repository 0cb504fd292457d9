# what did you expect? A shrug to either side, and a nod
length 4.20
plant L 0 4.20 -.17 .04 -12
plant R 0 4.20 .17 .00  14
at 0.00 hips 0 .95 0        lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.45 hips .03 .94 0 6    lean -4 4 4     rhand .56 1.22 .24 up    lhand -.56 1.22 .24 up    look 1 1.8 4
at 0.95 hips .03 .94 0 6    lean -6 4 4     rhand .60 1.30 .22 up    lhand -.60 1.30 .22 up    look 1 1.8 4
at 1.40 hips 0 .93 0        lean -2         rhand .52 1.16 .26 up    lhand -.52 1.16 .26 up    look 0 1.7 4
at 1.85 hips -.03 .94 0 -6  lean -6 -4 -4   rhand .60 1.32 .22 up    lhand -.60 1.32 .22 up    look -1 1.8 4
at 2.65 hips -.03 .94 0 -6  lean -6 -4 -4   rhand .58 1.30 .22 up    lhand -.58 1.30 .22 up    look -1 1.8 4
at 3.10 hips 0 .95 0        lean 2          rhand .25 1.05 .06 in    lhand -.24 1.05 .06 in    look 0 1.3 4
at 3.60 hips 0 .95 0        lean -4         rhand .25 1.05 .06 in    lhand -.24 1.05 .06 in    look 0 2.0 4
at 4.20 hips 0 .95 0     lean 4      rhand .33 .92 .12 rest   lhand -.33 .92 .12 rest   look 0 1.7 5
