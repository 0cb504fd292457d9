# off like a sprinter, flat over the floor with both arms swept back
length 0.72
at 0.00 root 0 0
at 0.10 root 0 .24
at 0.32 root 0 1.66
at 0.54 root 0 3.10
at 0.72 root 0 3.80
plant R 0.00 0.06   .16  .04  10
plant L 0.00 0.13  -.16 -.12 -10
plant R 0.27 0.37   .10 -.10
plant L 0.52 0.64  -.10 -.06
plant R 0.70 0.72   .12  .14
at 0.17 rfoot .12 .20 .28 -6
at 0.50 rfoot .10 .36 -.46 62
at 0.61 rfoot .10 .26 .02 20
at 0.26 lfoot -.10 .38 -.50 66
at 0.41 lfoot -.10 .30 .06 18
at 0.72 lfoot -.10 .22 -.40 46
event 0.54 penetration
# the dash is stretched until this hand is at its goal
carry R 0.53 0.55
sound 0.04 squeak
at 0.00 look 0 1.4 5
at 0.00 hips 0 .84 -.02 0   lean 24   rhand .36 1.04 .20 rest    lhand -.36 1.04 .20 rest
at 0.10 hips 0 .76 .04 0    lean 44   rhand .44 .82 .06 rest     lhand -.44 .82 .06 rest
at 0.28 hips 0 .82 .06 0    lean 56   rhand .54 .98 -.14 rest    lhand -.54 .98 -.14 rest
at 0.46 hips 0 .84 .06 0    lean 52   rhand .54 1.00 -.16 rest   lhand -.54 1.00 -.16 rest
at 0.72 hips 0 .90 0 0      lean 24   rhand .48 .98 .00 rest     lhand -.48 .98 .00 rest
