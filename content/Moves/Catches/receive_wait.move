# the hands show where the ball should come
length 1.2 loop
plant L 0 1.2  -.22 .06 -12
plant R 0 1.2   .22 .00  14
at 0.0 hips -.01 .89 -.04  lean 16 0 -2  rhand .24 1.32 .42 fwd  lhand -.24 1.30 .42 fwd   look 0 1.6 5
at 0.6 hips  .01 .87 -.04  lean 18 0 2   rhand .25 1.29 .43 fwd  lhand -.25 1.33 .43 fwd   look 0 1.6 5
