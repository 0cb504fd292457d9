# one fist up, then the other
length 0.90 loop
plant L 0 0.90 -.24 .04 -14
plant R 0 0.90  .24 .00  14
at 0.00 grip 80  look 0 2.2 4
at 0.00 hips  .05 .94 0  lean -6 -6 0  rhand .36 2.10 .12 fist  lhand -.48 1.58 .22 fist
at 0.22 hips 0 .88 0
at 0.45 hips -.05 .94 0  lean -6 6 0   rhand .48 1.58 .22 fist  lhand -.36 2.10 .12 fist
at 0.67 hips 0 .88 0
