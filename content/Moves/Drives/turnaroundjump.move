# gathers the ball, hops away and lands turned round, ready to shoot
length 0.80
at 0.00 root 0 0 0
at 0.16 root 0 .24 14
at 0.50 root 0 1.22 170
at 0.80 root 0 1.32 180
jump 0.18 0.50
plant R 0.00 0.08   .16 -.10  8
plant L 0.00 0.18  -.14  .08
plant R 0.50 0.80   .20 -.04  14
plant L 0.52 0.80  -.20  .08 -10
carry B 0.00 0.80
event 0.18 jump
sound 0.50 squeak
at 0.00 hips 0 .86 -.02   lean 24   ball .18 1.02 .34   look 0 1.6 5
at 0.12 hips 0 .78 -.02   lean 28   ball .14  .96 .34
at 0.34 hips 0 .94 -.02   lean 10   ball .10 1.20 .32
at 0.60 hips 0 .76 -.06   lean 24   ball .12 1.00 .34
at 0.80 hips 0 .90 -.03 6 lean 18   ball .14 1.04 .32
