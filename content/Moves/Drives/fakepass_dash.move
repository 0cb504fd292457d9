# bursts away without the ball
length 0.64
at 0.00 root 0 0
at 0.14 root 0 .20
at 0.36 root 0 1.06
at 0.64 root 0 2.44
plant R 0.00 0.10   .16  .04  10
plant L 0.00 0.18  -.16 -.16 -10
plant R 0.32 0.46   .10 -.08
plant L 0.60 0.64  -.09  .10
at 0.22 rfoot .12 .18 .32 -6
at 0.64 rfoot .10 .32 -.46 56
at 0.32 lfoot -.10 .30 -.46 56
at 0.48 lfoot -.10 .28 .00 20
sound 0.04 squeak
at 0.00 grip 65   look 0 1.6 5
at 0.00 hips 0 .84 -.02 0   lean 22        rhand .34 1.04 .20 fist   lhand -.34 1.04 .20 fist
at 0.14 hips 0 .78 .04 -8   lean 40 0 -6   rhand .32 .94 -.06 fist   lhand -.22 1.06 .46 fist
at 0.34 hips 0 .86 .04 -10  lean 36 0 -8   rhand .30 1.02 -.18 fist  lhand -.16 1.22 .50 fist
at 0.64 hips 0 .92 0 10     lean 24 0 8    rhand .16 1.28 .38 fist   lhand -.28 1.02 -.24 fist
