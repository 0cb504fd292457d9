# rolls over the defender's side, and comes out behind him
length 0.96
at 0.00 root 0 0 16
at 0.20 root .08 .16 60
at 0.46 root .52 .40 210
at 0.68 root .76 1.06 325
at 0.96 root .44 2.16 348
plant L 0.00 0.40  -.16 .06  -62 130
plant R 0.00 0.12   .22 -.08  10
plant R 0.42 0.66   .14  .02  -60 90
plant L 0.68 0.84  -.12  .00
plant R 0.92 0.96   .10  .10
at 0.28 rfoot .22 .12 -.06 14
at 0.80 rfoot .12 .24 -.10 30
at 0.96 lfoot -.10 .26 -.36 46
event 0.24 input_available
event 0.50 input_unavailable
sound 0.42 squeak
at 0.00 hips -.04 .76 0 16   lean 32 -6 12   rhand .44  .94 .26 down  lhand -.34 1.10 .46 guard  look 0 1.6 5
at 0.20 hips 0 .78 0     0   lean 26 6 0     rhand .40  .92 .28 in    lhand -.50 1.20 .26 guard
at 0.46 hips 0 .80 0     0   lean 22 8 0     rhand .36  .96 .28 in    lhand -.56 1.22 .20 guard
at 0.60 rhand .44  .82 .34 down
at 0.74 hips 0 .84 0     0   lean 30         rhand .42 .92 .40 down   lhand -.36 1.10 .34 guard
at 0.96 hips 0 .90 0     0   lean 26         rhand .38 1.02 .42 down  lhand -.24 1.16 .32 fist
