# winds up with the ball held away, and rams the left shoulder home
length 0.84
at 0.00 root 0 0
at 0.08 root 0 .06
at 0.26 root 0 .62
at 0.50 root 0 .78
at 0.84 root 0 .82
plant R 0.00 0.14   .22 -.06  14
plant L 0.00 0.05  -.20  .04 -8
plant L 0.24 0.84  -.14  .26  16
plant R 0.42 0.84   .26 -.16  30
carry B 0.00 0.84
sound 0.24 squeak
at 0.00 hips 0 .86 -.02 0    lean 22          ball .14 1.02 .34   look 0 1.5 4
at 0.08 hips 0 .78 -.04 14   lean 30 0 14     ball .26 .94 .30
at 0.26 hips 0 .74 .08 42    lean 30 -24 30   ball .42 .92 .12
at 0.44 hips 0 .88 .06 36    lean 6 -12 26    ball .42 1.12 .06
at 0.84 hips 0 .86 0 6       lean 22          ball .18 1.02 .34
