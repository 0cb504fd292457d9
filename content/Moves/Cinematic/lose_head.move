# cannot believe it: the face in both hands, which shakes
length 2.00 loop
plant L 0 2.00 -.17 .04 -12
plant R 0 2.00  .17 -.04 14
at 0.00 hips -.02 .94 -.04 -3  lean 16 0 -2  rhand .01 1.54 .37 face  lhand -.12 1.54 .37 face  look -.2 .6 2
at 1.00 hips  .02 .94 -.04 3   lean 16 0 2   rhand .12 1.54 .37 face  lhand -.01 1.54 .37 face  look .2 .6 2
