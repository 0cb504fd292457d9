# from right under the rim, up with his back to it
use dunk_twohand
at 0.00 root 0 0
at 0.50 root 0 .14
at 0.90 root 0 .30
at 2.20 root 0 .36
