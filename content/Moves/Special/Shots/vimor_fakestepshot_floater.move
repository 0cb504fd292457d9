# a wide false step to the left with the ball shown there, then a soft push with the legs trailing
use drivein_spinjumpshot_right
at 0.00 root 0 0 0
at 0.10 root -.06 .02 0
at 0.30 root -.38 .16 0
at 0.50 root -.62 .28 0
at 0.76 root -.56 .38 0
at 1.04 root -.22 .76 0
at 1.34 root .06 1.08 0
at 1.80 root .10 1.16 0
event 0.70 cancel
event 0.76 jump
event 1.04 ball_out
event 1.04 nomark_effect
event 1.34 land
camera 0.02 fadeIn
camera 1.14 fadeOut
at 0.00 ball .14 1.02 .34
at 0.30 ball -.14 1.56 .40
at 0.58 ball .12 1.06 .34
at 0.76 ball .13 1.72 .30
at 0.90 ball .13 2.00 .20
at 1.04 ball .12 2.30 .40
at 0.06 tilt 0 0
at 0.30 tilt 0 -16
at 0.56 tilt 0 0
at 0.76 tilt 0 0
at 1.04 tilt 10 6
at 1.34 tilt 0 0
at 0.30 rfoot .44 .16 -.06 30  lfoot -.40 .20 .10 10
at 0.96 rfoot .14 .56 .26 10   lfoot -.12 .44 -.56 60
at 1.10 rfoot .14 .52 .22 10   lfoot -.12 .46 -.56 60
