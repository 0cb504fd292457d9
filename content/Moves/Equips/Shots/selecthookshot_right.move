# the hook across the defender's front
use hookshot
at 0.00 root 0 0 0
at 0.30 root .26 .04 -60
at 0.46 root .40 .06 -76
at 1.00 root .72 .08 -44
at 1.40 root .78 .10 -20
