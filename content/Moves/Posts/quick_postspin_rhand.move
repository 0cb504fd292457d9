# a whole turn out of the catch, to the left of the rim
use spinmove_right
at 0.00 root 0 0 0
at 0.20 root -.12 .14 40
at 0.46 root -.34 .34 210
at 0.66 root -.66 .76 320
at 0.86 root -.84 1.42 356
pace 1.1
