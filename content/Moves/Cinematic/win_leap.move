# jumps for joy, again and again
length 1.00 loop
hop 0.24 0.70
plant L 0.00 0.24 -.17 .02
plant R 0.00 0.24  .17 .00
plant L 0.70 1.00 -.17 .02
plant R 0.70 1.00  .17 .00
at 0.00 grip 80  look 0 2.2 4
at 0.00 hips 0 .78 -.05  lean 16  rhand .42 1.40 .30 fist  lhand -.42 1.40 .30 fist
at 0.26 hips 0 1.02 0    lean -4  rhand .40 2.00 .18 fist  lhand -.40 2.00 .18 fist
at 0.47 hips 0 1.02 0    lean -10 rhand .42 2.16 .08 fist  lhand -.42 2.16 .08 fist  rfoot .20 .26 -.16 36  lfoot -.20 .26 -.16 36
at 0.70 hips 0 .99 0     lean 2   rhand .46 1.90 .20 fist  lhand -.46 1.90 .20 fist
