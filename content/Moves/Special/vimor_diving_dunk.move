# dives at the ring with his legs trailing behind him
use dunk_farBasic
at 0.44 tilt 0 0
at 0.76 tilt 36 0
at 0.92 tilt 32 0
at 1.26 tilt 0 0
at 0.20 rfoot .10 .10 -.32 40
at 0.66 rfoot .16 .26 -.30 50  lfoot -.14 .20 -.40 56
at 0.92 rfoot .18 .30 -.40 56  lfoot -.18 .30 -.40 56
at 1.16 rfoot .22 .14 .00 20   lfoot -.20 .10 -.04 22
camera 0.02 fadeIn
camera 0.21 zoomIn
camera 1.00 fadeOut
camera 1.30 zoomOutNoGoal
