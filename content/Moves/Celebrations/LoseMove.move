# has lost: the shoulders hang, the head shakes
length 2.00 loop
plant L 0 2.00 -.17 .04 -10
plant R 0 2.00  .17 -.02 12
carry R 0 2.00
at 0.00 hips 0 .94 -.03  lean 26 0 -3  rhand .27 .78 .24 rest  lhand -.27 .78 .24 rest  look -.5 .1 1.2
at 1.00 hips 0 .93 -.03  lean 30 0 3   rhand .26 .76 .26 rest  lhand -.26 .76 .26 rest  look .5 .1 1.2
