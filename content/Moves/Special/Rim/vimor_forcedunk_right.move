# shoulders his way up with the ball swung out to the right, and swings from the ring with his legs spread
use dunk_twohand
event 0.04 fx_ghost_on
event 0.40 cancel
event 0.50 jump
event 0.90 rim_out
event 0.90 ball_out
event 0.90 nomark_effect
event 1.00 fx_ghost_off
event 1.84 land
camera 0.02 fadeIn
camera 0.25 zoomIn
camera 1.00 fadeOut
camera 1.84 zoomOutNoGoal
at 0.48 tilt 0 0
at 0.70 tilt 0 24
at 0.90 tilt 0 0
at 0.00 ball .16 1.06 .34
at 0.30 ball .34 .90 .24
at 0.43 ball .28 1.34 .42
at 0.52 ball .20 1.76 .34
at 0.70 ball .42 2.14 .00
at 0.84 ball .10 2.34 .40
at 0.90 ball 0 2.18 .52
at 0.70 rfoot .14 .44 -.36 50  lfoot -.52 .44 -.20 40
at 0.90 rfoot .50 .40 .00 30   lfoot -.54 .42 .00 30
at 1.12 rfoot .62 .72 .46 0    lfoot -.62 .72 .46 0
at 1.36 rfoot .40 .34 .00 30   lfoot -.40 .34 .00 30
at 1.62 rfoot .20 .14 -.02 26  lfoot -.20 .14 -.06 26
