# leaps in as if for a layup and shows the ball, then falls away to the right with one knee up
use drivein_spinjumpshot_right
at 0.00 root 0 0 0
at 0.10 root -.02 .06 0
at 0.30 root -.16 .38 0
at 0.50 root -.26 .62 0
at 0.76 root -.16 .56 0
at 1.04 root .34 .16 0
at 1.34 root .80 -.20 0
at 1.80 root .90 -.28 0
event 0.70 cancel
event 0.76 jump
event 1.04 ball_out
event 1.04 nomark_effect
event 1.34 land
camera 0.02 fadeIn
camera 1.14 fadeOut
at 0.00 ball .14 1.02 .34
at 0.30 ball .10 1.66 .36
at 0.58 ball .12 1.06 .34
at 0.76 ball .13 1.72 .30
at 0.90 ball .13 2.00 .20
at 1.04 ball .12 2.30 .40
at 0.72 tilt 0 0
at 1.04 tilt -20 14
at 1.36 tilt 0 0
at 0.30 rfoot .16 .36 .22 10   lfoot -.14 .08 -.20 40
at 0.96 rfoot .14 .62 .34 10   lfoot -.16 .06 -.04 30
at 1.10 rfoot .14 .60 .36 10   lfoot -.16 .06 -.02 30
