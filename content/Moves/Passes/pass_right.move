# across the body to the right, the feet stay
length 0.74
plant L 0.00 0.74  -.16  .04 -6
plant R 0.00 0.12   .16 -.04  12
plant R 0.30 0.74   .30  .02  34
carry B 0.00 0.30
event 0.30 ball_out
at 0.00 hips 0 .93 -.02 0      lean 10          ball 0 1.16 .32     look 1 1.5 5
at 0.14 hips -.05 .89 -.03 -6  lean 10 -4 -6    ball -.10 1.22 .24
at 0.30 hips .06 .88 .02 22    lean 14 8 22     ball .50 1.30 .44   look 4 1.5 3
at 0.38 hips .07 .88 .02 24    lean 14 9 24     ball .72 1.32 .52   rhand .62 1.26 .46 push  lhand .36 1.28 .54 push
at 0.52 rhand .60 1.20 .44 push  lhand .32 1.22 .50 push
at 0.74 hips 0 .94 0 4         lean 8           rhand .32 1.02 .28 in   lhand -.28 1.02 .28 in   look 1 1.6 5
