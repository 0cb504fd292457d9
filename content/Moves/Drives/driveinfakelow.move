# a big man's feint, from the shoulder
use driveinfake
at 0.00 hips 0 .80 -.06 8
at 0.22 hips .04 .66 0 22
at 0.38 hips 0 .70 -.04 -4
at 0.52 hips -.04 .78 -.04 -10
at 0.66 hips 0 .82 -.05 -8
