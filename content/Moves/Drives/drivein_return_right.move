# turns a drive to the right back: the ball goes across, and he retreats to the left
use crossover_back
at 0.00 root 0 0 14
at 0.18 root .10 .14 20
at 0.48 root -.44 -.24 6
at 0.70 root -.76 -.46 0
