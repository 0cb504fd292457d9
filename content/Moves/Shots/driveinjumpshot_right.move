# out of the drive: a long step, brakes and rises
use jumpshot
at 0.00 root 0 0
at 0.22 root .10 .52
at 0.46 root .12 .66
at 0.74 root .13 .78
at 1.50 root .13 .82
plant L 0.00 0.02  -.12 -.20
plant R 0.00 0.02   .14 -.02  0
plant R 0.22 0.46   .14 .02  0
plant L 0.32 0.46  -.15 .06  0
plant L 1.04 1.50  -.17 .08  0
plant R 1.04 1.50   .15 .14  0
