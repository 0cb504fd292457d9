# a leap to the left
use rebound
at 0.00 root 0 0
at 0.16 root -0.16 0.04
at 0.46 root -0.65 0.15
at 0.80 root -0.81 0.19
at 1.12 root -0.85 0.20
