# one long swing from the knees over his shoulder, and he never looks at the ring
use dunk_windmill
twirl
at 0.00 root 0 0 0
at 0.18 root 0 .50 0
at 0.46 root 0 1.14 -20
at 0.72 root 0 1.50 -130
at 0.90 root 0 1.75 -170
at 1.02 root 0 1.86 -184
at 1.30 root 0 2.06 -350
at 1.48 root 0 2.16 -360
at 1.80 root 0 2.20 -360
carry B 0.00 0.48
carry R 0.48 0.90
at 0.20 rfoot .10 .10 -.32 40
at 0.64 rfoot .14 .20 .30 0    lfoot -.14 .24 -.34 50
at 0.88 rfoot .16 .16 .44 -6   lfoot -.16 .40 -.50 64
at 1.12 rfoot .20 .10 .12 14   lfoot -.20 .14 -.10 24
at 0.00 hips 0 .90 0  -8    lean 18
at 0.18 hips 0 .82 0   6    lean 22 0 8
at 0.36 hips 0 .84 0  -6    lean 22 0 4
at 0.52 hips 0 1.02 .02     lean 26 0 8
at 0.74 hips 0 1.03 0       lean 4 0 10
at 0.90 hips 0 1.03 0       lean -20 8 14
at 1.02 hips 0 1.02 0       lean -10 4 6
at 1.30 hips 0 .98 -.03     lean 10
at 1.46 hips 0 .72 -.08     lean 28
at 1.80 hips 0 .92 -.02     lean 8
at 0.00 ball .20 1.00 .28
at 0.18 ball .24 .94 .30
at 0.36 ball .22 .90 .44
at 0.48 ball .24 .92 .50
at 0.00 rhand .30 1.00 .30 in
at 0.46 rhand .34 .94 .50 in
at 0.58 rhand .40 1.16 .60 in
at 0.70 rhand .42 1.80 .52 in
at 0.80 rhand .34 2.26 .16 lay
at 0.90 rhand .20 2.24 -.30 back
at 1.00 rhand .26 1.96 -.46 back
at 1.14 rhand .56 1.60 -.20 down
at 1.30 rhand .56 1.36 .10 down
at 1.46 rhand .56 .98 .10 down
at 1.80 rhand .34 .92 .12 rest
at 0.00 lhand -.30 1.00 .30 in
at 0.50 lhand -.36 1.30 .46 guard
at 0.70 lhand -.66 1.56 .10 down
at 0.90 lhand -.70 1.44 .06 down
at 1.30 lhand -.56 1.36 .14 down
at 1.46 lhand -.56 .98 .10 down
at 1.80 lhand -.34 .92 .12 rest
