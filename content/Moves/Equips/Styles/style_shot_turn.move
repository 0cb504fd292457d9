# the back to the rim until the last moment
use jumpshot
at 0.00 root 0 0 180
at 0.30 root .02 .02 40
at 0.46 root .02 .02 4
at 0.74 root .02 .02 0
at 1.50 root .02 .02 0
plant L 0.00 0.44  -.15 .02  60 -150
plant R 0.00 0.08   .13 .06  0
plant R 0.34 0.46   .15 .04  0
plant L 1.04 1.50  -.17 .08  0
plant R 1.04 1.50   .15 .14  0
