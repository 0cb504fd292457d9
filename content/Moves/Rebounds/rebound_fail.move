# he goes up, the ball is not there, and he lands with empty hands
use rebound
event 0.16 jump
event 0.46 ball_in
event 0.80 land
at 0.00 rhand .40 1.20 .22 fwd  lhand -.40 1.20 .22 fwd   look 0 3.4 1.6
at 0.08 rhand .44 1.10 .20 fwd  lhand -.44 1.10 .20 fwd
at 0.12 rhand .40 1.42 .32 fwd   lhand -.40 1.42 .32 fwd
at 0.16 rhand .28 1.80 .26 fwd  lhand -.28 1.80 .26 fwd
at 0.36 rhand .20 2.30 .14 fwd  lhand -.20 2.30 .14 fwd
at 0.52 rhand .26 2.10 .36 fwd  lhand -.26 2.10 .36 fwd   look .6 2.6 3
at 0.80 rhand .50 1.50 .26 down  lhand -.50 1.50 .20 down
at 0.94 rhand .52 1.02 .14 down  lhand -.52 1.02 .14 down
at 1.12 rhand .36 1.04 .28 in    lhand -.36 1.04 .28 in
carry B 0.45 0.48
