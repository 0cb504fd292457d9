# a hand above the eyes: is there anybody left out there? He finds somebody, and points
length 4.20
plant L 0 4.20 -.18 .06 -12
plant R 0 4.20 .18 .00  14
at 0.00 hips 0 .95 0        lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.35 hips 0 .94 0        lean 4          rhand .44 1.40 .36 down  lhand -.33 .92 .12 rest   look -.5 1.8 5
at 0.75 hips .02 .92 .04 -14  lean 12 0 -12 rhand .22 1.80 .28 down  lhand -.34 .94 .14 rest   look -2 1.8 4
at 1.40 hips .02 .92 .04 -6  lean 12 0 -4   rhand .24 1.80 .28 down  look -.6 1.8 4
at 2.05 hips -.02 .92 .04 14  lean 12 0 12  rhand .26 1.80 .28 down  look 2 1.8 4
at 2.45 hips -.02 .92 .04 10  lean 10 0 8   rhand .40 1.50 .44 down  lhand -.34 .94 .14 rest   look 1 1.7 4
at 2.80 hips 0 .92 0 10     lean 10 0 10    rhand .30 1.50 .64 push  look 1 1.6 4
at 3.40 hips 0 .92 0 10     lean 10 0 10    rhand .30 1.48 .64 push  look 1 1.6 4
at 4.20 hips 0 .95 0        lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
