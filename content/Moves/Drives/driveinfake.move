# jabs as if to drive to the right, and takes the ball back to the left hand
length 0.66
at 0.00 root 0 0 0
at 0.20 root .26 .22 22
at 0.50 root -.02 .02 -4
at 0.66 root 0 0 0
plant L 0.00 0.66  -.40 -.06 -24
plant R 0.00 0.04   .22 -.06  14
plant R 0.18 0.34   .22  .20  10
plant R 0.52 0.66   .24 -.04  16
carry  R 0.00 0.26
bounce RL 0.26 0.52
carry  L 0.52 0.66
sound 0.18 squeak
at 0.00 hips 0 .84 -.06 8     lean 24        rhand .42 1.00 .30 down  lhand -.34 1.04 .32 guard  look 0 1.6 5
at 0.22 hips .04 .72 0 14     lean 40 8 10   rhand .48  .76 .46 down  lhand -.34  .90 .30 guard
at 0.38 hips 0 .76 -.04 -4    lean 30 -4 -6  rhand .32 .78 .44 in     lhand -.38  .78 .38 down
at 0.52 hips -.04 .82 -.04 -10 lean 24 -4 -4 rhand .32 1.02 .38 guard lhand -.44 .88 .32 down
at 0.66 hips 0 .84 -.05 -8    lean 24        rhand .34 1.10 .34 guard lhand -.42 .98 .30 down
