# out of the post to the left
use stepback
at 0.00 root 0 0
at 0.18 root .10 .06
at 0.46 root -.74 -.30
at 0.80 root -.84 -.36
