# out of the drive, a hop back behind the line
use jumpshot
at 0.00 root 0 0
at 0.24 root 0 -.34
at 0.46 root 0 -.42
at 0.74 root 0 -.45
at 1.50 root 0 -.48
plant R 0.00 0.04   .15 .20  0
plant L 0.00 0.03  -.15 .04  0
plant L 0.14 0.46  -.15 .00  0
plant R 0.26 0.46   .15 .06  0
plant L 1.04 1.50  -.17 .08  0
plant R 1.04 1.50   .15 .14  0
