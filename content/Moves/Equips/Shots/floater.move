# off the left foot on the run, a soft push over the tall ones
use layupshot_rhand
fit ball_out 2.70
at 0.00 root 0 0
at 0.20 root 0 .50
at 0.52 root 0 1.10
at 0.84 root 0 1.36
at 1.22 root 0 1.56
at 1.56 root 0 1.66
carry S 0.00 0.84
at 0.00 ball .20 1.00 .28
at 0.20 ball .26 .98 .26
at 0.40 ball .20 1.16 .30
at 0.52 ball .16 1.66 .30
at 0.70 ball .14 2.04 .22
at 0.84 ball .13 2.28 .40
at 0.96 rhand .12 2.18 .46 flick  lhand -.34 1.50 .30 guard
at 1.08 rhand .30 1.86 .44 fwd
at 1.22 rhand .36 1.56 .34 down  lhand -.48 1.20 .16 down
at 1.36 rhand .50 1.02 .20 down  lhand -.50 1.02 .16 down
at 1.56 rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
at 0.00 rhand .14 2.20 .34 lay  lhand -.30 1.40 .34 guard
