# to the right, the arm stretched over
use block_forward
at 0.00 root 0 0
at 0.26 root .16 .06
at 0.52 root .52 .20
at 0.86 root .80 .28
at 1.15 root .86 .30
