# nobody has won: hands on the hips, catching his breath
length 2.00 loop
plant L 0 2.00 -.20 .05 -14
plant R 0 2.00  .20 -.03 14
carry R 0 2.00
at 0.00 hips  .03 .96 0  lean 3 -2 -3  rhand .27 1.04 .06 in  lhand -.22 1.04 .06 in  look -1 1.7 5
at 1.00 hips -.01 .95 0  lean 8 1 3    rhand .24 1.03 .07 in  lhand -.25 1.03 .07 in  look 1 1.5 5
