# two steps back, then the fadeaway
use fadeaway
at 0.00 root 0 0
at 0.24 root 0 -.60
at 0.46 root 0 -.82
at 0.74 root 0 -1.16
at 1.04 root 0 -1.46
at 1.50 root 0 -1.56
plant R 0.00 0.04   .15 .20  0
plant L 0.00 0.03  -.15 .04  0
plant L 0.14 0.46  -.15 .04  0
plant R 0.26 0.46   .15 .08  0
plant L 1.04 1.50  -.17 .08  0
plant R 1.04 1.50   .15 .14  0
