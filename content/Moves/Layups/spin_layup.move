# steals, spins and lays it in
use layupshot_rhand
at 0.00 root 0 0 -180
at 0.20 root 0 .46 -60
at 0.40 root 0 .86 0
at 0.52 root 0 1.10 0
at 0.84 root 0 1.60 0
at 1.22 root 0 2.02 0
at 1.56 root 0 2.20 0
