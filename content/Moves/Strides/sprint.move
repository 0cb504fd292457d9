# 6.6 m/s: longer steps, knees up, arms pumping
length 0.56 loop
at 0    root 0 0
at 0.56 root 0 3.70
plant L 0.00 0.125  -.08 -.12
plant R 0.28 0.405   .08 -.12
at 0.20 lfoot -.08 .40 -.46 70
at 0.36 lfoot -.08 .42  .00 22
at 0.49 lfoot -.08 .26  .32 -6
at 0.48 rfoot  .08 .40 -.46 70
at 0.08 rfoot  .08 .42  .00 22
at 0.21 rfoot  .08 .26  .32 -6
at 0.00 hips 0 .93 0  13     lean 27 0  11
at 0.06 hips 0 .90 0
at 0.21 hips 0 .98 0
at 0.28 hips 0 .93 0 -13     lean 27 0 -11
at 0.34 hips 0 .90 0
at 0.49 hips 0 .98 0
at 0.00 grip 65
at 0.00 rhand .12 1.40  .38 fist   lhand -.29 1.02 -.36 fist
at 0.28 rhand .29 1.02 -.36 fist   lhand -.12 1.40  .38 fist
at 0.14 rhand .31 1.08  .04 fist   lhand -.31 1.08  .04 fist
at 0.42 rhand .31 1.08  .04 fist   lhand -.31 1.08  .04 fist
