# 1.4 m/s. The left foot lands at 0, the right half a cycle later: every stride keeps this beat.
length 0.92 loop
at 0    root 0 0
at 0.92 root 0 1.29
plant L 0.00 0.54  -.10 -.08
plant R 0.46 1.00   .10 -.08
at 0.66 lfoot -.09 .15 -.26 38
at 0.83 lfoot -.09 .07  .18 -14
at 0.20 rfoot  .09 .15 -.26 38
at 0.37 rfoot  .09 .07  .18 -14
at 0.00 hips 0 .965 0  7     lean 4 0  5
at 0.25 hips -.025 1.00 0 0
at 0.46 hips 0 .965 0 -7     lean 4 0 -5
at 0.71 hips .025 1.00 0 0
at 0.00 grip 25
at 0.00 rhand .28  .95  .24 rest   lhand -.32 .90 -.14 rest
at 0.46 rhand .32  .90 -.14 rest   lhand -.28 .95  .24 rest
