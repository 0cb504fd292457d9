# the same with a softer, quicker arm: the rim is right there
use jumpshot
at 0.00 hips 0 .92 -.02  lean 10
at 0.26 hips 0 .80 -.06  lean 18
at 0.46 hips 0 1.03 0    lean 0
at 0.60 hips 0 1.02 0    lean -6
at 0.74 hips 0 1.02 0    lean -2
at 1.04 hips 0 .97 0     lean 4
at 1.16 hips 0 .86 -.05  lean 12
at 1.50 hips 0 .94 -.02  lean 7
