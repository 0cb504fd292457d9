# lifts the ball as if to shoot, bows over it instead, and is gone with one arm flung wide
use drivein_right
carry  B 0.00 0.13
bounce R 0.20 0.54
carry  R 0.54 0.64
at 0.00 ball .14 1.66 .36
at 0.07 ball .08 2.06 .30
at 0.13 ball .12 1.62 .62
at 0.20 ball .42 .84 .64
at 0.00 hips 0 .90 -.04  8    lean 4
at 0.07 hips 0 .92 -.06  8    lean 14
at 0.18 hips 0 .80 -.04  10   lean 66 0 6
at 0.34 hips 0 .80  .00 -12   lean 62 0 -10
at 0.52 hips 0 .90  .00 -6    lean 34 0 -6
at 0.64 hips 0 .92  .00  8    lean 24 0 8
at 0.00 rhand .30 1.50 .34 in
at 0.20 rhand .44 .96 .62 down
at 0.34 rhand .42 .92 .66 down
at 0.52 rhand .38 1.02 .50 down
at 0.64 rhand .36 .96 .50 down
at 0.00 lhand -.20 1.50 .34 in
at 0.13 lhand -.06 1.60 .62 in
at 0.24 lhand -.46 1.20 .54 in
at 0.36 lhand -.76 1.40 .16 down
at 0.50 lhand -.76 1.50 -.06 down
at 0.64 lhand -.62 1.24 .00 down
