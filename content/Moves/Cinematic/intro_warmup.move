# cannot wait: springs in the knees and boxes the air
length 0.90 loop
plant L 0 0.90 -.21 .10 -8
plant R 0 0.90  .21 -.08 18
at 0.00 grip 80  look 0 1.6 5
at 0.00 hips 0 .93 0 8    lean 8 0 8     rhand .22 1.38 .28 fist  lhand -.14 1.46 .58 fist
at 0.22 hips 0 .87 -.02   lean 12
at 0.45 hips 0 .93 0 -8   lean 8 0 -8    rhand .14 1.46 .58 fist  lhand -.22 1.38 .28 fist
at 0.67 hips 0 .87 -.02   lean 12
