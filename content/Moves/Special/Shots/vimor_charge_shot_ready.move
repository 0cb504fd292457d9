# the stance of the charge, held
length 0.80 loop
plant L 0.00 0.80  -.30 .08 -14
plant R 0.00 0.80   .30 .00  14
carry S 0.00 0.80
at 0.00 hips 0 .66 -.08 16  lean 28 0 18   ball .30 .82 .26  look 0 2.9 5
at 0.40 hips 0 .60 -.10 20  lean 32 0 22   ball .34 .74 .22
