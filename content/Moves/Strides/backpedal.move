# 2.4 m/s backward, low, on the balls of the feet
length 0.60 loop
at 0    root 0 0
at 0.60 root 0 -1.44
plant L 0.00 0.26  -.15 -.02
plant R 0.30 0.56   .15 -.02
at 0.40 lfoot -.14 .11  .02 10
at 0.52 lfoot -.14 .08 -.26 28
at 0.10 rfoot  .14 .11  .02 10
at 0.22 rfoot  .14 .08 -.26 28
at 0.00 hips 0 .88 -.05 -7    lean 17 0 -4
at 0.13 hips 0 .86 -.05
at 0.30 hips 0 .88 -.05  7    lean 17 0 4
at 0.43 hips 0 .86 -.05
at 0.00 rhand .36 1.04 .10 fist   lhand -.33 1.12 .30 fist
at 0.30 rhand .33 1.12 .30 fist   lhand -.36 1.04 .10 fist
