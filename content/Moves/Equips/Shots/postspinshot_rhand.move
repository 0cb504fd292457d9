# the spin's last quarter turn, and up with a little fade
use jumpshot_near
twirl
at 0.00 root 0 0 268
at 0.26 root -.16 .02 340
at 0.46 root -.22 -.02 360
at 1.04 root -.36 -.30 360
at 1.50 root -.38 -.36 360
plant R 0.00 0.46   .16 .06  20 50
plant L 0.00 0.02  -.20 -.04 0
plant L 0.26 0.46  -.16 .02  0
plant L 1.04 1.50  -.17 .08  0
plant R 1.04 1.50   .15 .14  0
