# pedals up to the ring, and hangs there kicking
use dunk_twohand
at 0.00 root 0 0
at 0.50 root 0 0.70
at 0.90 root 0 1.56
at 1.40 root 0 1.58
at 1.84 root 0 1.62
at 2.20 root 0 1.66
at 0.48 tilt 0 0
at 0.70 tilt 0 6
at 0.90 tilt 0 0
at 0.66 rfoot .22 .62 .32 10   lfoot -.22 .26 -.40 50
at 0.86 rfoot .26 .30 -.42 50  lfoot -.26 .62 .32 10
at 1.06 rfoot .44 .62 .30 10   lfoot -.40 .32 -.40 50
at 1.26 rfoot .40 .32 -.40 50  lfoot -.44 .62 .30 10
at 1.46 rfoot .30 .52 .26 10   lfoot -.30 .26 -.30 44
at 1.68 rfoot .22 .14 .00 20   lfoot -.22 .16 .04 20
camera 0.02 fadeIn
camera 0.25 zoomIn
camera 1.00 fadeOut
camera 1.84 zoomOutNoGoal
