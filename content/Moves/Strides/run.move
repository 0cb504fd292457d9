# 4.6 m/s
length 0.66 loop
at 0    root 0 0
at 0.66 root 0 3.04
plant L 0.00 0.17  -.09 -.10
plant R 0.33 0.50   .09 -.10
at 0.26 lfoot -.09 .33 -.45 62
at 0.44 lfoot -.09 .30  .02 15
at 0.58 lfoot -.09 .19  .31 -10
at 0.59 rfoot  .09 .33 -.45 62
at 0.11 rfoot  .09 .30  .02 15
at 0.25 rfoot  .09 .19  .31 -10
at 0.00 hips 0 .93 0  10     lean 20 0  8
at 0.08 hips 0 .90 0
at 0.25 hips 0 .98 0
at 0.33 hips 0 .93 0 -10     lean 20 0 -8
at 0.41 hips 0 .90 0
at 0.58 hips 0 .98 0
at 0.00 grip 65
at 0.00 rhand .15 1.28  .34 fist   lhand -.28 1.02 -.28 fist
at 0.33 rhand .28 1.02 -.28 fist   lhand -.15 1.28  .34 fist
