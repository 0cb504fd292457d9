# thumps his chest and points at whoever is watching
length 1.40 loop
plant L 0 1.40 -.20 .04 -10
plant R 0 1.40  .20 .00  14
at 0.00 hips 0 .95 0      lean -2        rhand .14 1.36 .28 in    lhand -.24 1.04 .07 in  look 0 1.6 5
at 0.20 hips 0 .95 0      lean -5        rhand .12 1.38 .22 in
at 0.55 hips 0 .92 0 -8   lean 10 0 -10  rhand .26 1.50 .64 push  lhand -.24 1.02 .07 in
at 1.00 hips 0 .92 0 -8   lean 9 0 -10   rhand .26 1.48 .64 push
