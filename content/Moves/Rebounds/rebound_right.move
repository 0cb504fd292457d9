# a leap to the right
use rebound
at 0.00 root 0 0
at 0.34 root 0.16 0.04
at 0.64 root 0.65 0.15
at 0.98 root 0.81 0.19
at 1.30 root 0.85 0.20
