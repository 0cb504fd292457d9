# a long flight with the legs split wide, and a windmill at its end
use dunk_windmill
at 0.00 root 0 0
at 0.18 root 0 .70
at 0.46 root 0 1.66
at 0.90 root 0 2.50
at 1.30 root 0 2.92
at 1.48 root 0 3.06
at 1.80 root 0 3.10
at 0.20 rfoot .10 .10 -.32 40
at 0.66 rfoot .14 .66 .74 -20
at 0.88 rfoot .16 .62 .70 -14
at 1.14 rfoot .22 .14 .10 16
at 0.68 lfoot -.12 .54 -.74 70
at 0.90 lfoot -.16 .56 -.70 66
at 1.16 lfoot -.20 .08 -.08 22
camera 0.02 fadeIn
camera 0.21 zoomIn
camera 1.00 fadeOut
camera 1.30 zoomOutNoGoal
