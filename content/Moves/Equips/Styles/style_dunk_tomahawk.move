# both hands behind the neck, both heels at the seat: a bow, until it snaps
use dunk_windmill
carry B 0.00 0.90
effect 0.90 dunkTwohand
at 0.20 rfoot .10 .10 -.32 40
at 0.58 rfoot .14 .28 -.30 50   lfoot -.14 .30 -.36 56
at 0.72 rfoot .20 .62 -.48 76   lfoot -.20 .62 -.48 76
at 0.82 rfoot .20 .50 -.20 40   lfoot -.20 .50 -.20 40
at 0.92 rfoot .22 .42 .34 0     lfoot -.22 .42 .34 0
at 1.12 rfoot .22 .16 .10 14    lfoot -.20 .14 .08 14
at 0.00 hips 0 .90 0  -8    lean 18
at 0.18 hips 0 .82 0   6    lean 22 0 8
at 0.36 hips 0 .84 0  -6    lean 16 0 4
at 0.48 hips 0 1.02 .04     lean 0
at 0.72 hips 0 1.03 .10     lean -38
at 0.80 hips 0 1.03 .06     lean -22
at 0.90 hips 0 1.03 0       lean 26
at 1.02 hips 0 1.03 0       lean 34
at 1.30 hips 0 .98 -.03     lean 10
at 1.46 hips 0 .72 -.08     lean 28
at 1.80 hips 0 .92 -.02     lean 8
at 0.00 ball .20 1.00 .28
at 0.18 ball .22 .98 .28
at 0.36 ball .14 1.24 .40
at 0.50 ball .04 1.80 .36
at 0.60 ball 0 2.16 .06
at 0.72 ball 0 1.90 -.42
at 0.78 ball 0 2.06 -.36
at 0.85 ball 0 2.36 .14
at 0.90 ball 0 2.16 .52
at 0.98 rhand .17 1.86 .62 flick  lhand -.17 1.86 .62 flick
at 1.14 rhand .34 1.40 .50 down   lhand -.34 1.40 .50 down
at 1.30 rhand .50 1.36 .20 down   lhand -.50 1.36 .20 down
at 1.46 rhand .56 .98 .10 down    lhand -.56 .98 .10 down
at 1.80 rhand .34 .92 .12 rest    lhand -.34 .92 .12 rest
