# throws it on the floor before him, and meets it up there
use dunk_farBasic
carry B 0.00 0.10
carry R 0.74 0.90
at 0.00 ball .14 1.10 .34
at 0.10 ball .14 1.16 .50
at 0.20 ball .22 .13 .76
at 0.30 ball .24 .90 .64
at 0.40 ball .26 1.56 .46
at 0.48 ball .26 1.98 .32
at 0.58 ball .25 2.16 .28
at 0.74 ball .22 2.34 .18
at 0.00 rhand .30 1.30 .34 in
at 0.20 rhand .30 .86 .56 down
at 0.36 rhand .50 1.10 .20 guard
at 0.52 rhand .50 1.80 .20 fwd
at 0.74 rhand .26 2.30 .06 fwd
at 0.84 rhand .18 2.36 .24 fwd
at 0.90 rhand .08 2.16 .54 flick
at 1.00 rhand .10 1.90 .58 flick
at 1.30 rhand .46 1.36 .26 down
at 1.46 rhand .56 .98 .10 down
at 1.80 rhand .34 .92 .12 rest
at 0.00 lhand -.20 1.30 .34 in
at 0.20 lhand -.20 .86 .56 down
at 0.40 lhand -.56 1.20 .10 down
at 0.68 lhand -.66 1.70 .10 down
at 0.90 lhand -.58 1.40 .16 down
at 1.30 lhand -.52 1.36 .16 down
at 1.46 lhand -.56 .98 .10 down
at 1.80 lhand -.34 .92 .12 rest
at 0.00 lean 18
at 0.14 lean 44
at 0.34 lean 16 0 4
at 0.46 lean 0
at 0.68 lean -12 0 8
at 0.82 lean 4 -6 -8
at 0.90 lean 18 -6 -10
at 1.30 lean 10
at 1.46 lean 28
at 1.80 lean 8
