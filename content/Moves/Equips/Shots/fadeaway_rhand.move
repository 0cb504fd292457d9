# off one leg and over the right shoulder, the other knee between him and the defender
use fadeaway
at 0.00 root 0 0
at 0.46 root .10 -.14
at 0.74 root .30 -.42
at 1.04 root .48 -.68
at 1.50 root .54 -.78
at 0.00 hips 0 .92 -.02 -24
at 0.26 hips 0 .76 -.08 -20
at 0.46 hips 0 1.03 0 -10
at 0.74 hips 0 1.02 0 0
at 1.04 hips 0 .97 0
at 1.16 hips 0 .84 -.05
at 1.50 hips 0 .94 -.02
at 0.62 rfoot .14 .44 .26 10  lfoot -.16 .06 -.02 30
at 0.80 rfoot .14 .54 .34 6   lfoot -.16 .08 .02 30
