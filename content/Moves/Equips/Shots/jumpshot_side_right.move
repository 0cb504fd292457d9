# a hop to the right, then up
use jumpshot
at 0.00 root 0 0
at 0.20 root .30 -.02
at 0.46 root .56 -.04
at 0.74 root .66 -.06
at 1.04 root .72 -.08
at 1.50 root .74 -.08
