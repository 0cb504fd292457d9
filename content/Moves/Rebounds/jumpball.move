# straight up, one arm high
use rebound_fail
carry R 0.63 0.66
event 0.34 jump
event 0.64 ball_in
event 0.98 land
at 0.00 rhand .40 1.20 .22 fwd  lhand -.40 1.20 .22 fwd   look 0 3.4 1.6
at 0.18 rhand .46 .92 -.16 rest  lhand -.46 .92 -.16 rest
at 0.26 rhand .46 1.34 .32 fwd   lhand -.46 1.20 .32 fwd
at 0.34 rhand .30 1.80 .26 fwd  lhand -.40 1.40 .26 guard
at 0.54 rhand .18 2.36 .16 fwd  lhand -.50 1.40 .20 guard
at 0.70 rhand .50 2.14 -.02 back
at 0.98 rhand .50 1.50 .20 down  lhand -.50 1.50 .20 down
at 1.12 rhand .52 1.02 .14 down  lhand -.52 1.02 .14 down
at 1.30 rhand .36 1.04 .28 in    lhand -.36 1.04 .28 in
at 0.00 root 0 0
at 1.30 root 0 .08
