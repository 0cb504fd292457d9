# the dunk has gone wrong: falls away flat on his back, treading the air
use fadeaway
event 0.06 collisionmark
event 0.44 cancel
event 0.46 jump
event 0.74 ball_out
event 0.74 nomark_effect
event 1.04 land
camera 0.02 fadeIn
camera 0.84 fadeOut
at 0.42 tilt 0 0
at 0.76 tilt -22 10
at 1.06 tilt 0 0
at 0.62 rfoot .20 .56 .46 0   lfoot -.24 .14 -.04 30
at 0.84 rfoot .24 .18 .10 20  lfoot -.24 .52 .48 0
at 0.80 lhand -.18 1.86 .30 in
at 1.04 lhand -.74 1.62 .06 down
at 1.20 lhand -.72 1.24 -.10 down
at 1.50 lhand -.32 1.02 .18 rest
