# a wide step to the right of the defender, and back in to the rim through the air
use dunk_farBasic
at 0.00 root 0 0
at 0.18 root .34 .70
at 0.46 root .76 1.66
at 0.90 root 0 2.50
at 1.30 root -.30 2.92
at 1.48 root -.34 3.06
at 1.80 root -.35 3.10
at 0.00 tilt 0 0
at 0.40 tilt 0 0
at 0.66 tilt 0 -16
at 0.90 tilt 0 -4
at 1.20 tilt 0 0
event 0.04 fx_ghost_on
event 0.46 jump
event 0.56 cancel
event 0.90 rim_out
event 0.90 ball_out
event 0.90 nomark_effect
event 1.00 fx_ghost_off
event 1.30 land
