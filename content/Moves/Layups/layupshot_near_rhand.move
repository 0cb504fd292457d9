# from two metres: one short step and up
use layupshot_rhand
at 0.00 root 0 0
at 0.20 root 0 .24
at 0.52 root 0 .60
at 0.84 root 0 .90
at 1.22 root 0 1.16
at 1.38 root 0 1.24
at 1.56 root 0 1.26
