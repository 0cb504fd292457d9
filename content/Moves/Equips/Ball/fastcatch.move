# two low steps and a snatch, without leaving his feet
length 0.86
at 0.00 root 0 0
at 0.14 root 0 .30
at 0.36 root 0 1.00
at 0.86 root 0 1.24
plant L 0.00 0.12  -.16 -.02 -8
plant R 0.00 0.02   .16  .00  10
plant R 0.26 0.86   .22  .10  12
plant L 0.44 0.86  -.22  .02 -14
carry B 0.36 0.86
event 0.36 ball_in
at 0.00 hips 0 .84 -.04  tilt 4 0    lean 26   ball 0 .20 .58   look 0 .2 1.4   rhand .34 .80 .38 in   lhand -.34 .80 .38 in
at 0.36 hips 0 .54 -.14  tilt 14 0   lean 60   ball 0 .20 .58   rhand .16 .22 .56 in   lhand -.16 .22 .56 in
at 0.46 hips 0 .56 -.14  tilt 14 0   lean 56   ball 0 .26 .54
at 0.86 hips 0 .89 -.03  tilt 0 0    lean 18   ball .06 1.04 .34   look 0 1.6 6
