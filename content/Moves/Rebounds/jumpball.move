# straight up, one arm high
use chipout
at 0.00 root 0 0
at 1.30 root 0 .08
