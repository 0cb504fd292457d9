# tosses the ball over his head on the run, and plucks it out of the air with one hand. He has it again when a fake may follow
use dunk_farBasic
carry B 0.00 0.12
carry R 0.56 0.90
at 0.00 ball .14 1.10 .34
at 0.06 ball .14 1.36 .44
at 0.12 ball .14 1.75 .44
at 0.22 ball .17 2.12 .34
at 0.32 ball .20 2.40 .23
at 0.42 ball .22 2.58 .15
at 0.46 ball .23 2.62 .10
at 0.51 ball .24 2.45 .10
at 0.56 ball .24 2.36 .12
at 0.00 rhand .30 1.30 .34 in
at 0.16 rhand .34 1.80 .34 up
at 0.32 rhand .46 1.46 .24 up
at 0.46 rhand .40 2.00 .12 up
at 0.56 rhand .26 2.30 .04 fwd
at 0.70 rhand .36 2.14 -.28 fwd
at 0.84 rhand .18 2.38 .26 fwd
at 0.90 rhand .08 2.16 .54 flick
at 1.00 rhand .10 1.90 .58 flick
at 1.30 rhand .46 1.36 .26 down
at 1.46 rhand .56 .98 .10 down
at 1.80 rhand .34 .92 .12 rest
at 0.00 lhand -.20 1.30 .34 in
at 0.16 lhand -.34 1.80 .34 up
at 0.40 lhand -.60 1.30 .04 down
at 0.68 lhand -.66 1.70 .10 down
at 0.90 lhand -.58 1.40 .16 down
at 1.30 lhand -.52 1.36 .16 down
at 1.46 lhand -.56 .98 .10 down
at 1.80 lhand -.34 .92 .12 rest
at 0.00 lean 14
at 0.14 lean -8
at 0.34 lean 16 0 4
at 0.46 lean 0
at 0.68 lean -12 0 8
at 0.82 lean 4 -6 -8
at 0.90 lean 18 -6 -10
at 1.30 lean 10
at 1.46 lean 28
at 1.80 lean 8
