# cannot believe it: hands on the head, which shakes
length 2.00 loop
plant L 0 2.00 -.17 .04 -12
plant R 0 2.00  .17 -.04 14
at 0.00 hips 0 .95 -.02 -6    lean 4 0 -6  rhand .17 1.82 .04 head  lhand -.17 1.82 .04 head  look -1 .9 3
at 1.00 hips .02 .94 -.02 6   lean 8 2 6   rhand .17 1.80 .08 head  lhand -.17 1.80 .08 head  look 1 .6 3
