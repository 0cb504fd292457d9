# one arm up: here!
length 0.80 loop
plant L 0 0.80 -.18 .04 -10
plant R 0 0.80 .18 .00  12
at 0.0 hips 0 .94 -.01  lean 6 0 -4  rhand .30 2.06 .16 fwd  lhand -.34 1.06 .30 fist  look 0 1.8 5
at 0.4 hips 0 .93 -.01  lean 7 2 -4  rhand .42 2.02 .12 fwd  lhand -.34 1.08 .28 fist  look 0 1.8 5
