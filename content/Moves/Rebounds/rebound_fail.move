# he goes up, the ball is not there, and he lands with empty hands
use rebound
event 0.34 jump
event 0.64 ball_in
event 0.98 land
at 0.00 rhand .40 1.20 .22 fwd  lhand -.40 1.20 .22 fwd   look 0 3.4 1.6
at 0.18 rhand .46 .92 -.16 rest  lhand -.46 .92 -.16 rest
at 0.26 rhand .46 1.34 .32 fwd   lhand -.46 1.34 .32 fwd
at 0.34 rhand .28 1.80 .26 fwd  lhand -.28 1.80 .26 fwd
at 0.54 rhand .20 2.30 .14 fwd  lhand -.20 2.30 .14 fwd
at 0.70 rhand .26 2.10 .36 fwd  lhand -.26 2.10 .36 fwd   look .6 2.6 3
at 0.98 rhand .50 1.50 .26 down  lhand -.50 1.50 .20 down
at 1.12 rhand .52 1.02 .14 down  lhand -.52 1.02 .14 down
at 1.30 rhand .36 1.04 .28 in    lhand -.36 1.04 .28 in
carry B 0.63 0.66
