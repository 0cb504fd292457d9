# bites, and lunges at the attacker
length 0.52
at 0.00 root 0 0
at 0.36 root 0 .46
at 0.52 root 0 .50
plant R 0.00 0.04   .26 .00  14
plant L 0.00 0.22  -.26 -.04 -14
plant R 0.22 0.52   .26 .12  14
plant L 0.42 0.52  -.26 -.08 -14
at 0.00 hips 0 .80 -.06  lean 24   rhand .50 1.10 .32 guard  lhand -.50 1.10 .32 guard  look 0 1.3 3
at 0.36 hips 0 .76 0     lean 36   rhand .34 1.08 .62 push   lhand -.38 1.06 .56 push
at 0.52 hips 0 .78 0     lean 34   rhand .36 1.08 .58 push   lhand -.38 1.06 .54 push
