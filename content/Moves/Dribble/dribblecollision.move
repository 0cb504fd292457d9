# bounces off a body: one step back, the ball kept behind the hip
use dribble_stuck
at 0.00 root 0 0
at 0.26 root 0 -.24
at 0.70 root 0 -.30
plant L 0.00 0.30 -.24 .14 -10
plant L 0.48 0.70 -.24 .06 -10
plant R 0.00 0.04  .24 -.02 18
plant R 0.22 0.70  .26 -.12 26
