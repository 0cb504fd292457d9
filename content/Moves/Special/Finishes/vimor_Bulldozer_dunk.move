# with all the speed of the charge into the ring, where he hangs
use dunk_twohand
at 0.00 root 0 0
at 0.50 root 0 0.70
at 0.74 root 0 1.46
at 0.92 root 0 1.90
at 1.40 root 0 1.92
at 1.84 root 0 1.96
at 2.20 root 0 2.00
pace 1.125
camera 0.02 fadeIn
camera 0.19 zoomIn
camera 0.90 fadeOut
camera 1.64 zoomOutNoGoal
