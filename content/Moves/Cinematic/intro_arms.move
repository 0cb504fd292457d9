# hands on the hips, chin up, a slow look along the other team
length 2.40 loop
plant L 0 2.40 -.25 .03 -16
plant R 0 2.40  .25 -.01 16
at 0.00 hips  .03 .96 0  lean -5 -2 -5  rhand .25 1.05 .06 in  lhand -.23 1.05 .06 in  look -1.2 2.1 5
at 1.20 hips -.02 .95 0  lean -2 2 5    rhand .23 1.04 .07 in  lhand -.25 1.04 .07 in  look 1.2 1.9 5
