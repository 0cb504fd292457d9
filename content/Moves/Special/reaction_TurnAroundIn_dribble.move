# grabs at the air, staggers past, and looks round for the ball
length 1.20
at 0.00 root 0 0 0
at 0.36 root .04 .40 -20
at 0.80 root .06 .62 -130
at 1.20 root .06 .62 -175
plant L 0.00 0.10  -.26 -.08 -14
plant R 0.00 0.36   .26 .00  14
plant L 0.30 1.20  -.22 .04  70 -140
plant R 0.62 0.84   .26 .02  10 -30
plant R 1.06 1.20   .26 .00  14
at 0.00 hips 0 .78 0      lean 34         rhand .36 1.08 .58 push  lhand -.38 1.06 .54 push  look 0 1.3 3
at 0.34 hips 0 .72 .04    lean 50 0 -10   rhand .24 .74 .70 down   lhand -.56 .96 .30 down   look 0 .4 2
at 0.76 hips 0 .84 -.02   lean 14 -8 -20  rhand .64 1.24 .20 down  lhand -.64 1.20 .10 down  look -4 1.5 1
at 1.20 hips 0 .86 -.05   lean 18         rhand .46 1.06 .30 guard lhand -.46 1.08 .32 guard look 0 1.5 4
