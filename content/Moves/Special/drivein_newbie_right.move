# head down and the free arm out like a wing, he all but falls past the defender
use drivein_right
at 0.00 root 0 0
at 0.16 root .14 .14 26
at 0.36 root .78 .86 38
at 0.64 root 1.16 2.30 4
at 0.00 tilt 0 0
at 0.30 tilt 10 14
at 0.48 tilt 6 -4
at 0.64 tilt 0 0
at 0.00 lhand -.38 1.08 .30 guard
at 0.18 lhand -.78 1.24 .16 down
at 0.40 lhand -.72 1.40 .16 down
at 0.64 lhand -.52 1.08 .14 down
pace 0.84
