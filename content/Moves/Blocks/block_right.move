# to the right, the arm stretched over
use block_forward
at 0.00 root 0 0
at 0.17 root .10 .04
at 0.40 root .40 .18
at 0.77 root .68 .26
at 1.05 root .74 .28
at 0.17 tilt 0 0
at 0.42 tilt 0 10
at 0.74 tilt 0 0
