# the ball goes from the right hand over the floor to the left one
length 0.46
plant L 0 0.46 -.25 .10 -8
plant R 0 0.46 .23 -.06 14
carry  R  0.00 0.08
bounce RL 0.08 0.36
carry  L  0.36 0.46
at 0.00 hips 0 .86 -.04       lean 22         rhand .40  .92 .34 down  lhand -.34 1.04 .34 guard  look 0 1.6 5
at 0.08 hips .02 .85 -.04     lean 25 4 4     rhand .34  .80 .40 down  lhand -.36  .98 .38 guard
at 0.22 hips 0 .85 -.04       lean 26 0 0     rhand .24  .86 .46 in    lhand -.34  .86 .40 down
at 0.36 hips -.02 .86 -.04    lean 24 -4 -4   rhand .32 1.00 .38 guard lhand -.38  .94 .36 down
at 0.46 hips 0 .86 -.04       lean 22         rhand .34 1.04 .34 guard lhand -.40  .96 .34 down
