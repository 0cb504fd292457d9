# lower still, the shoulder nearly at the hip of the defender
use drivein_right
at 0.00 hips 0 .80 -.04 8
at 0.14 hips 0 .66 .04 14
at 0.34 hips 0 .72 .04 -12
at 0.52 hips 0 .82 .00 -6
at 0.64 hips 0 .88 .00 8
