# out of the spin to the left: pushes off the defender, and lands facing the rim a long step farther out
use driveinfakeback_right
twirl
at 0.00 root 0 0 268
at 0.18 root -.10 .04 290
at 0.46 root -.56 -.70 352
at 0.78 root -.64 -.84 360
