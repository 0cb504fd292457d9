# walks through the air, and hurls the ball at the ring from far before it
use vimor_meteorjam
at 0.00 root 0 0 0
at 0.18 root 0 .70 0
at 0.46 root 0 1.66 0
at 0.90 root 0 2.50 0
at 1.30 root 0 2.92 0
at 1.48 root 0 3.06 0
at 1.80 root 0 3.10 0
at 0.20 rfoot .10 .10 -.32 40
at 0.64 rfoot .14 .44 .46 6    lfoot -.12 .30 -.52 56
at 0.88 rfoot .16 .36 -.50 56  lfoot -.14 .44 .44 6
at 1.14 rfoot .22 .12 .04 16   lfoot -.20 .10 .02 20
camera 0.02 fadeIn
camera 0.21 zoomIn
camera 1.00 fadeOut
camera 1.30 zoomOutNoGoal
