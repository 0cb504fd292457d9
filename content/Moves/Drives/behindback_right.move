# behind the back to the other hand
use crossover_back
at 0.00 root 0 0
at 0.20 root .08 .10
at 0.70 root -.30 .36
at 0.00 hips 0 .84 -.04 8    lean 26
at 0.16 hips .04 .78 .02 24  lean 22 4 20
at 0.44 hips -.04 .80 -.02 -10  lean 24 -4 -4
at 0.70 hips 0 .85 -.03 -6   lean 20
