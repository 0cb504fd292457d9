# thrown in from beside the shooter, the whole body on a slant and the legs trailing
use block_right
at 0.17 tilt 0 0
at 0.42 tilt 6 26
at 0.74 tilt 0 0
at 0.33 rfoot .10 .20 -.20 40  lfoot -.44 .30 -.22 40
at 0.55 rfoot .16 .12 -.10 24  lfoot -.36 .18 -.10 24
