# bumped: two steps back, arms out for balance
length 0.80
at 0.00 root 0 0
at 0.24 root 0 -.40
at 0.56 root 0 -.72
at 0.80 root 0 -.76
plant L 0.00 0.24  -.20 .14 -10
plant R 0.00 0.06   .20 .04  12
plant R 0.22 0.80   .24 -.14  20
plant L 0.46 0.80  -.24 .16 -10
at 0.00 hips 0 .88 0       lean 10         rhand .40 1.20 .30 guard  lhand -.40 1.20 .30 guard  look 0 1.6 5
at 0.12 hips 0 .86 .06     lean -14        rhand .66 1.40 .20 fwd    lhand -.66 1.36 .20 fwd
at 0.34 hips 0 .80 -.04    lean 4          rhand .70 1.10 .10 down   lhand -.70 1.14 .10 down
at 0.56 hips 0 .78 -.08    lean 22         rhand .60 1.06 .26 guard  lhand -.60 1.06 .26 guard
at 0.80 hips 0 .84 -.06    lean 20         rhand .50 1.08 .30 guard  lhand -.50 1.10 .32 guard
carry R 0.00 0.80
