# near the rim the ball stays up at the chin, elbows out
length 1.20 loop
plant L 0 1.20  -.24 .04 -10
plant R 0 1.20   .24 .00  12
carry B 0.00 1.20
at 0.0 hips -.01 .89 -.03   lean 14 0 -3   ball .03 1.56 .30   look 0 2.9 3
at 0.6 hips  .01 .87 -.03   lean 16 1  3   ball .02 1.53 .31   look 0 2.9 3
