# knees bent, hands up, waiting for the ball to go up
length 1.6 loop
plant L 0 1.6 -.24 .05 -12
plant R 0 1.6 .24 .00 14
at 0.0 hips -.02 .87 -.05  lean 18 0 -3  rhand .36 1.14 .32 in  lhand -.36 1.10 .34 in
at 0.8 hips  .02 .84 -.05  lean 21 0 3   rhand .36 1.09 .34 in  lhand -.36 1.15 .32 in
