# slips to one knee and catches himself with a hand
length 1.20
at 0.00 root 0 0
at 0.30 root .26 -.10
at 1.20 root .20 -.06
plant L 0.00 1.20  -.26 .12 -14
plant R 0.00 0.10   .22 .00 12
plant R 0.34 0.80   .44 -.20 40
plant R 0.98 1.20   .24 .00 14
at 0.00 hips 0 .80 -.08       lean 26         rhand .56 1.10 .30 guard  lhand -.56 1.10 .32 guard  look 0 1.4 3
at 0.20 hips .06 .66 -.06     lean 30 16 0    rhand .70 .60 .20 down    lhand -.60 1.30 .24 fwd
at 0.40 hips .10 .46 -.10     lean 40 14 0    rhand .62 .06 .20 down    lhand -.56 1.10 .30 fwd    look -2 1.2 2
at 0.72 hips .06 .50 -.08     lean 38 10 0    rhand .58 .08 .20 down
at 1.20 hips 0 .86 -.05       lean 20         rhand .46 1.06 .30 guard  lhand -.46 1.08 .32 guard  look 0 1.5 4
