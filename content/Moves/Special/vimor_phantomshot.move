# drifts out to the side with the legs split, and shoots from where nobody is
use jumpshot
at 0.00 root 0 0
at 0.46 root .12 -.04
at 0.74 root .62 -.16
at 1.04 root 1.10 -.28
at 1.50 root 1.22 -.30
at 0.40 tilt 0 0
at 0.72 tilt -6 14
at 1.04 tilt 0 0
at 0.64 rfoot .34 .30 .10 10  lfoot -.46 .36 -.04 20
at 0.80 rfoot .38 .30 .12 10  lfoot -.52 .40 -.04 20
camera 0.02 fadeIn
camera 0.84 fadeOut
