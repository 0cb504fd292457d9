# the ball is hugged, the legs run
length 0.66 loop
plant L 0 0.66 -.18 .04 -10
plant R 0 0.66 .18 .00  12
carry B 0 0.66
at 0.00 hips 0 .92 0  lean 14   ball .10 1.16 .28   look 0 1.6 5
at 0.33 hips 0 .92 0  lean 14   ball .06 1.18 .28   look 0 1.6 5
