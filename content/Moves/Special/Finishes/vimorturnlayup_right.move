# once around in the air before the ball is laid up
use layupshot_rhand
twirl
at 0.00 root 0 0 0
at 0.34 root 0 1.14 0
at 0.50 root 0 1.66 40
at 0.67 root 0 2.10 195
at 0.84 root 0 2.46 325
at 1.06 root 0 2.72 360
at 1.22 root 0 2.86 360
at 1.38 root 0 2.96 360
at 1.56 root 0 3.00 360
pace 0.92
camera 0.02 fadeIn
camera 1.01 fadeOut
