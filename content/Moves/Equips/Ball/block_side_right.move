# thrown in from beside the shooter, the whole body on a slant and the legs trailing
use block_right
at 0.17 tilt 0 0
at 0.42 tilt 6 26
at 0.74 tilt 0 0
at 0.33 rfoot .10 .20 -.20 40  lfoot -.44 .30 -.22 40
at 0.55 rfoot .16 .12 -.10 24  lfoot -.36 .18 -.10 24
at 0.00 rhand .44 1.16 .34 guard  lhand -.46 1.10 .34 guard
at 0.17 rhand .40 1.70 .42 fwd    lhand -.48 1.30 .22 guard
at 0.33 rhand .56 2.22 .20 fwd    lhand -.44 1.50 .10 rest
at 0.43 rhand .56 2.08 .56 flick  lhand -.36 1.60 .16 rest
at 0.55 rhand .26 1.80 .66 flick  lhand -.42 1.48 .18 rest
at 0.77 rhand .30 1.24 .46 down   lhand -.50 1.20 .16 guard
at 1.05 rhand .46 1.10 .32 guard  lhand -.46 1.10 .34 guard
