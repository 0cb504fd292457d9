# leans back over his heels, away from the hands of the defender
use jumpshot
at 0.00 root 0 0
at 0.46 root 0 -.16
at 0.74 root 0 -.52
at 1.04 root 0 -.86
at 1.50 root 0 -.98
at 0.00 hips 0 .92 -.02  lean 12
at 0.26 hips 0 .76 -.08  lean 18
at 0.46 hips 0 1.03 0    lean -8
at 0.60 hips 0 1.02 0    lean -22
at 0.74 hips 0 1.02 0    lean -24
at 1.04 hips 0 .97 0     lean -8
at 1.16 hips 0 .84 -.05  lean 8
at 1.50 hips 0 .94 -.02  lean 7
at 0.60 rfoot .14 .24 .14 10  lfoot -.16 .08 -.04 30
at 0.74 rfoot .14 .30 .20 6   lfoot -.16 .10 -.02 30
at 0.00 ball .08 1.12 .34
at 0.26 ball .12 1.02 .34
at 0.46 ball .13 1.70 .24
at 0.60 ball .13 1.98 .04
at 0.74 ball .12 2.24 .14
at 0.80 rhand .11 2.00 .40 flick  lhand -.12 1.86 .30 in
at 1.04 rhand .11 1.98 .44 flick  lhand -.20 1.62 .36 in
at 1.16 rhand .13 1.94 .46 flick  lhand -.28 1.30 .34 in
at 1.50 rhand .26 1.30 .40 rest   lhand -.30 1.05 .24 rest
