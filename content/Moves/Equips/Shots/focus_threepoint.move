# left, right, into the shot: one breath longer, and deeper in the knees
use jumpshot
at 0.00 root 0 0
at 0.24 root 0 .18
at 0.46 root 0 .24
at 1.04 root 0 .34
at 1.50 root 0 .36
plant L 0.00 0.46  -.15 .00  0
plant R 0.00 0.02   .13 -.24 0
plant R 0.22 0.46   .13 .10  0
plant L 1.04 1.50  -.17 .08  0
plant R 1.04 1.50   .15 .14  0
at 0.00 hips 0 .93 -.02
at 0.26 hips 0 .71 -.09
at 0.46 hips 0 1.03 0
at 0.74 hips 0 1.02 0
at 1.04 hips 0 .97 0
at 1.16 hips 0 .84 -.05
at 1.50 hips 0 .94 -.02
pace 0.92
