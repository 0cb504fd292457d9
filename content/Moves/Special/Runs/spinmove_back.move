# whirls away from the defender, and faces him again from a long step farther out
use spinmove_right
at 0.00 root 0 0 0
at 0.20 root -.04 -.02 40
at 0.46 root -.06 -.42 210
at 0.66 root -.02 -.92 330
at 0.86 root 0 -1.20 360
plant L 0.00 0.36  -.16 .04  -50 110
plant R 0.00 0.14   .20 -.04  10
plant R 0.42 0.68   .18  .02  -70 90
plant L 0.64 0.86  -.20  .02
plant R 0.82 0.86   .22 -.10
at 0.28 rfoot .22 .12 -.06 14
