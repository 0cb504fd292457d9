# backward under a ball that flies over him
use rebound
at 0.00 root 0 0
at 0.16 root 0.00 -0.15
at 0.46 root 0.00 -0.60
at 0.80 root 0.00 -0.75
at 1.12 root 0.00 -0.78
