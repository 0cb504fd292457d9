# brushes one shoulder clean, then the other: that was nothing
length 4.20
plant L 0 4.20 -.17 .04 -12
plant R 0 4.20 .17 .00  14
at 0.00 hips 0 .95 0        lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.35 hips 0 .95 0        lean 0          rhand .20 1.36 .40 in    lhand -.33 .92 .12 rest   look -.6 1.7 4
at 0.60 hips .02 .94 0 -4   lean -2 -4 -4   rhand -.12 1.56 .30 in   lhand -.33 .92 .12 rest   look -1.5 1.5 3
at 0.85 hips .02 .94 0 -4   lean -2 -4 -4   rhand .06 1.44 .42 in    look -1.5 1.5 3
at 1.10 hips .02 .94 0 -4   lean -2 -4 -4   rhand -.12 1.56 .30 in   look -1.5 1.5 3
at 1.35 hips .02 .94 0 -4   lean -2 -4 -4   rhand .12 1.40 .42 in    lhand -.34 .98 .20 rest   look -1 1.6 3
at 1.75 hips 0 .95 0        lean 0          rhand .32 .98 .20 rest   lhand -.20 1.36 .40 in    look .6 1.7 4
at 2.00 hips -.02 .94 0 4   lean -2 4 4     rhand .33 .92 .12 rest   lhand .12 1.56 .30 in     look 1.5 1.5 3
at 2.25 hips -.02 .94 0 4   lean -2 4 4     lhand -.06 1.44 .42 in   look 1.5 1.5 3
at 2.50 hips -.02 .94 0 4   lean -2 4 4     lhand .12 1.56 .30 in    look 1.5 1.5 3
at 2.75 hips -.02 .94 0 4   lean -2 4 4     rhand .33 .92 .12 rest   lhand -.12 1.40 .42 in    look 1 1.6 3
at 3.20 hips .03 .95 0      lean -6 -2 -4   rhand .25 1.05 .06 in    lhand -.24 1.05 .06 in    look -1 2.1 4
at 3.65 hips .03 .95 0      lean -6 -2 -4   rhand .25 1.05 .06 in    lhand -.24 1.05 .06 in    look 1 2.1 4
at 4.20 hips 0 .95 0        lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
