# holds the ball up like a cup
length 1.20 loop
plant L 0 1.20 -.23 .04 -14
plant R 0 1.20  .23 .00  14
carry B 0 1.20
at 0.00 hips 0 .97 .01   lean -8   ball 0 2.20 .20  look 0 2.4 4
at 0.60 hips 0 .88 -.02  lean 0    ball 0 1.96 .32  look 0 1.9 4
