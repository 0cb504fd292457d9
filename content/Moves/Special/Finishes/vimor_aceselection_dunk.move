# once around in the air, and a tomahawk
use dunk_farBasic
twirl
at 0.00 root 0 0 0
at 0.30 root 0 1.12 0
at 0.46 root 0 1.66 35
at 0.68 root 0 2.10 205
at 0.90 root 0 2.50 338
at 1.10 root 0 2.73 360
at 1.30 root 0 2.92 360
at 1.48 root 0 3.06 360
at 1.80 root 0 3.10 360
camera 0.02 fadeIn
camera 0.21 zoomIn
camera 1.00 fadeOut
camera 1.30 zoomOutNoGoal
