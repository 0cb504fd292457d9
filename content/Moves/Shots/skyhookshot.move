# the hook at full stretch: the knee comes up high, and the ball leaves from above the ring
use hookshot
fit ball_out 3.20
at 0.00 root 0 0 0
at 0.30 root 0 .16 -60
at 0.46 root 0 .22 -76
at 1.40 root 0 .26 -20
at 0.40 rfoot .16 .34 .10 10
at 0.70 rfoot .16 .62 .26 10
at 0.90 rfoot .20 .18 .06 10
