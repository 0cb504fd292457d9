# a leap ahead to a ball that comes short
use rebound
at 0.00 root 0 0
at 0.16 root 0.00 0.19
at 0.46 root 0.00 0.75
at 0.80 root 0.00 0.94
at 1.12 root 0.00 0.98
