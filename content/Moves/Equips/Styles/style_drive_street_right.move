# once around on the heel, so low that the free hand brushes the floor
use drivein_right
twirl
at 0.00 root 0 0 0
at 0.16 root .12 .12 70
at 0.36 root .66 .66 256
at 0.64 root 1.02 1.90 360
plant L 0.00 0.22  -.16 .06  -50 120
plant R 0.00 0.10   .20  .02  10
plant R 0.34 0.50   .18  .02  -40 60
plant L 0.58 0.64  -.09  .10
carry  R 0.00 0.36
bounce R 0.36 0.58
carry  R 0.58 0.64
at 0.20 rfoot .40 .10 .16 10
at 0.42 lfoot -.40 .22 .16 10
at 0.64 rfoot .10 .32 -.44 54
at 0.00 hips 0 .80 -.04       lean 30
at 0.16 hips 0 .64 0          lean 44 -24 0
at 0.34 hips 0 .66 0          lean 44 -30 0
at 0.50 hips 0 .82 0          lean 34 -6 0
at 0.64 hips 0 .92 0  8       lean 26 0 8
at 0.00 lhand -.44 1.00 .34 down
at 0.16 lhand -.66 .30 .30 down
at 0.32 lhand -.66 .24 .20 down
at 0.50 lhand -.74 1.10 .10 down
at 0.64 lhand -.36 1.00 .10 fist
at 0.00 rhand .42 1.00 .30 down
at 0.16 rhand .46 1.00 .26 in
at 0.34 rhand .50 .98 .24 in
at 0.52 rhand .42 .96 .48 down
at 0.64 rhand .36  .96 .50 down
