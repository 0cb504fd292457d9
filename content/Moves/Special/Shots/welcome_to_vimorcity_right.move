# shoots with his heels flicked up to the side, then spreads his arms and bows: he knows that it is in
use jumpshot
length 2.10
plant L 0.00 0.46  -.15 .02  0
plant R 0.00 0.46   .13 .10  0
plant L 1.04 2.10  -.17 .08  0
plant R 1.04 2.10   .15 .14  0
at 0.44 tilt 0 0
at 0.74 tilt 0 -12
at 1.04 tilt 0 0
at 0.68 rfoot .50 .52 -.20 50  lfoot .24 .42 -.26 50
at 0.82 rfoot .52 .52 -.20 50  lfoot .26 .42 -.26 50
at 0.00 hips 0 .93 -.02  lean 12
at 0.26 hips 0 .76 -.08  lean 24
at 0.46 hips 0 1.03 0    lean 4
at 0.60 hips 0 1.02 0    lean -3
at 0.74 hips 0 1.02 0    lean 2
at 0.80 rhand .11 2.18 .46 flick   lhand -.12 1.98 .34 in
at 1.04 hips 0 .97 0     lean 0    rhand .52 2.04 .32 fwd  lhand -.52 2.00 .30 fwd
at 1.18 hips 0 .88 -.02  lean -8   rhand .78 1.70 .14 fwd  lhand -.78 1.70 .14 fwd
at 1.36 hips 0 .97 .02   lean -14  rhand .82 1.68 .02 fwd  lhand -.82 1.68 .02 fwd
at 1.72 hips 0 .90 -.14  lean 52   rhand .76 1.22 .24 down lhand -.76 1.22 .24 down
at 2.10 hips 0 .94 -.02  lean 7    rhand .32 1.00 .20 rest lhand -.32 1.00 .20 rest
camera 0.02 fadeIn
camera 0.84 fadeOut
