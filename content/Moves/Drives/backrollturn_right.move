# the spin, wider and far to the side
use spinmove_right
at 0.00 root 0 0 0
at 0.20 root .02 .18 40
at 0.46 root .36 .36 210
at 0.66 root .86 .66 345
at 0.86 root 1.30 1.16 372
event 0.04 fx_ghost_on
event 0.46 ankleBreaker
event 0.78 fx_ghost_off
event 0.18 skillName
camera 0.04 elevateDown
camera 0.78 elevateUp
