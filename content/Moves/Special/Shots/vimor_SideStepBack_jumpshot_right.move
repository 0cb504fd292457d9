# a long low hop back and to the right, leaning against it, and up from both feet
use drivein_spinjumpshot_right
at 0.00 root 0 0 0
at 0.10 root .08 -.04 0
at 0.30 root .68 -.44 0
at 0.50 root 1.22 -.80 0
at 0.76 root 1.30 -.86 0
at 1.34 root 1.44 -1.04 0
at 1.80 root 1.46 -1.06 0
event 0.70 cancel
event 0.76 jump
event 1.04 ball_out
event 1.04 nomark_effect
event 1.34 land
camera 0.02 fadeIn
camera 1.14 fadeOut
at 0.06 tilt 0 0
at 0.32 tilt 10 -20
at 0.56 tilt 0 0
at 0.30 rfoot .52 .16 -.16 20  lfoot -.40 .24 .22 10
at 1.02 rfoot .20 .34 .34 10   lfoot -.16 .08 -.04 30
