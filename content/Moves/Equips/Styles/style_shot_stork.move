# off one leg, leaning back, and the other knee keeps everybody away. Half turned, so that it shows from behind, too
use jumpshot
at 0.00 root 0 0
at 0.46 root 0 -.08
at 0.74 root 0 -.28
at 1.04 root 0 -.44
at 1.50 root 0 -.50
plant L 0.00 0.46  -.06 .04  0
plant R 0.00 0.18   .15 .08  0
plant L 1.04 1.50  -.08 .04  0
plant R 1.26 1.50   .15 .10  0
at 0.32 rfoot .22 .34 .16 0
at 0.46 rfoot .36 .56 .28 -10
at 0.74 rfoot .42 .64 .30 -14
at 1.04 rfoot .34 .46 .24 -6
at 0.60 lfoot -.10 .02 .04 16
at 0.90 lfoot -.10 .02 .04 16
at 0.00 hips 0 .93 -.02 0   lean 12
at 0.26 hips 0 .82 -.06 24  lean 12 0 -12
at 0.46 hips 0 1.03 0   46  lean -6 -6 -24
at 0.60 hips 0 1.02 0   50  lean -12 -12 -26
at 0.74 hips 0 1.02 0   50  lean -12 -14 -26
at 1.04 hips 0 .98 0    30  lean -6 -6 -16
at 1.20 hips 0 .86 -.03 8   lean 10
at 1.50 hips 0 .94 -.02 0   lean 7
at 0.00 ball .08 1.12 .34
at 0.26 ball .12 1.06 .34
at 0.46 ball .13 1.76 .22
at 0.60 ball .13 2.04 .04
at 0.74 ball .12 2.28 .16
at 0.80 rhand .11 2.06 .40 flick  lhand -.12 1.88 .30 in
at 1.04 rhand .11 2.02 .44 flick  lhand -.20 1.66 .36 in
at 1.16 rhand .13 1.96 .46 flick  lhand -.28 1.30 .34 in
at 1.50 rhand .26 1.30 .40 rest   lhand -.30 1.05 .24 rest
