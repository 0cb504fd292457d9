# a leap ahead to a ball that comes short
use rebound
at 0.00 root 0 0
at 0.34 root 0.00 0.19
at 0.64 root 0.00 0.75
at 0.98 root 0.00 0.94
at 1.30 root 0.00 0.98
