# flies in from afar with both legs drawn up, and swats
use block_forward
at 0.00 root 0 0
at 0.17 root .01 .12
at 0.40 root .14 1.00
at 0.77 root .18 1.24
at 1.05 root .18 1.30
at 0.17 tilt 0 0
at 0.38 tilt 12 0
at 0.74 tilt 0 0
at 0.36 rfoot .42 .46 -.36 45  lfoot -.42 .46 -.36 45
at 0.58 rfoot .28 .20 -.14 24  lfoot -.28 .20 -.12 24
