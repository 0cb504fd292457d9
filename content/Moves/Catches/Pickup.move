# on the run down to a loose ball and up with it
length 0.62
plant L 0 0.62  -.22 .16 -14
plant R 0 0.62   .22 -.02  14
carry B 0.21 0.62
event 0.21 ball_in
event 0.44 cancel
at 0.00 hips 0 .84 -.06  lean 26           rhand .34 .78 .38 in   lhand -.34 .78 .38 in   look 0 .2 .7   ball 0 .14 .56
at 0.21 hips 0 .52 -.16  tilt 14 0  lean 60    ball 0 .14 .56   rhand .16 .16 .54 in  lhand -.16 .16 .54 in
at 0.27 hips 0 .53 -.16  tilt 14 0  lean 58    ball 0 .18 .54
at 0.62 hips 0 .89 -.03  tilt 0 0   lean 18    ball .06 1.04 .34   look 0 1.6 6
at 0.00 tilt 4 0
