# loses the ball and for a moment himself
length 1.00
at 0.00 root 0 0
at 0.30 root 0 -.16
at 1.00 root 0 -.20
plant L 0.00 1.00  -.22 .10 -10
plant R 0.00 0.06   .22 .00 10
plant R 0.30 1.00   .24 -.10 22
at 0.00 hips 0 .86 0        lean 20         rhand .44 1.00 .34 down   lhand -.36 1.10 .34 guard  look 0 1.2 2
at 0.16 hips 0 .88 -.02 -14 lean -6 -4 -14  rhand .60 1.30 .20 fwd    lhand -.60 1.20 .24 fwd    look 2 .6 1.6
at 0.40 hips 0 .80 -.06 8   lean 26 4 8     rhand .56 .90 .20 down    lhand -.52 1.04 .20 down   look -2 .5 1.6
at 0.70 hips 0 .84 -.05     lean 24         rhand .50 .96 .24 down    lhand -.50 1.00 .24 down   look 1 .6 2
at 1.00 hips 0 .90 -.03     lean 14         rhand .38 1.00 .24 in     lhand -.38 1.00 .24 in     look 0 1.5 5
carry R 0.00 1.00
