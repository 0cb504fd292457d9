# leans into somebody who pushes him back
length 0.70 loop
plant L 0 0.70 -.30 .10 -14
plant R 0 0.70 .30 -.16  22
at 0.00 hips -.01 .80 .02  lean 26 -2 0  rhand .34 1.30 .50 push  lhand -.34 1.24 .50 push
at 0.35 hips  .01 .78 .00  lean 29 2 0   rhand .34 1.26 .46 push  lhand -.34 1.28 .46 push
