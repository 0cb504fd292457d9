# over the left shoulder
use fadeaway
at 0.00 hips 0 .92 -.02 10
at 0.26 hips 0 .76 -.08 20
at 0.46 hips 0 1.03 0 14
at 0.74 hips 0 1.02 0 0
at 1.16 hips 0 .84 -.05
at 1.50 hips 0 .94 -.02
at 0.00 ball .08 1.12 .34
at 0.26 ball .12 1.02 .30
at 0.46 ball .13 1.60 .26
at 0.60 ball .13 1.86 .10
at 0.74 ball .12 2.06 .18
