# lies down sideways in the air, legs wide apart, and comes upright for the blow
use dunk_farBasic
at 0.00 root 0 0
at 0.18 root 0 .72
at 0.46 root 0 1.80
at 0.90 root 0 2.96
at 1.30 root 0 3.30
at 1.48 root 0 3.40
at 1.80 root 0 3.44
event 0.10 collisionStart
event 0.46 jump
event 0.56 cancel
event 0.90 rim_out
event 0.90 ball_out
event 0.90 nomark_effect
event 1.30 land
camera 0.02 fadeIn
camera 0.21 zoomIn
camera 1.00 fadeOut
camera 1.30 zoomOutNoGoal
at 0.42 tilt 0 0
at 0.68 tilt 0 -42
at 0.92 tilt 0 -8
at 1.22 tilt 0 0
at 0.20 rfoot .10 .10 -.32 40
at 0.66 rfoot .52 .58 .42 10   lfoot -.22 .34 -.58 60
at 0.88 rfoot .50 .50 .30 16   lfoot -.26 .34 -.50 56
at 1.16 rfoot .22 .14 .04 16   lfoot -.20 .08 -.04 22
