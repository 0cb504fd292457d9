# the basket counts: both arms up, then one sweeps down at the court
length 2.20
plant L 0 2.20 -.22 .02 -14
plant R 0 2.20  .22 .00  14
at 0.00 hips 0 .95 0       lean 4         rhand .33 1.04 .06 in     lhand -.33 1.04 .06 in    look 0 1.7 6
at 0.22 rhand .48 1.50 .32 fwd   lhand -.48 1.50 .32 fwd
at 0.48 hips 0 .98 0       lean -6        rhand .34 2.16 .10 fwd    lhand -.34 2.16 .10 fwd   look 0 2.2 5
at 1.05 hips 0 .97 0       lean -5        rhand .34 2.14 .12 fwd    lhand -.34 2.14 .12 fwd
at 1.40 hips 0 .88 0 -10   lean 16 0 -10  rhand .22 1.24 .64 down   lhand -.48 1.36 .26 guard look 0 1.2 4
at 1.75 hips 0 .89 0 -8    lean 14 0 -8   rhand .22 1.22 .62 down   lhand -.36 1.04 .08 in
at 2.20 hips 0 .95 0       lean 4         rhand .33 1.04 .06 in     lhand -.33 1.04 .06 in    look 0 1.7 6
