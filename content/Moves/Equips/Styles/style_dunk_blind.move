# flies in under the ring with his back to it, and pulls the ball down behind his head
use dunk_windmill
twirl
at 0.00 root 0 0 0
at 0.18 root 0 .50 0
at 0.46 root 0 1.14 20
at 0.78 root 0 1.58 176
at 0.90 root 0 1.75 180
at 1.02 root 0 1.86 190
at 1.30 root 0 2.06 350
at 1.48 root 0 2.16 360
at 1.80 root 0 2.20 360
carry B 0.00 0.90
effect 0.90 dunkTwohand
at 0.20 rfoot .10 .10 -.32 40
at 0.64 rfoot .16 .40 .14 14   lfoot -.16 .30 .06 20
at 0.88 rfoot .18 .54 .36 0    lfoot -.18 .52 .34 0
at 1.12 rfoot .20 .16 .08 14   lfoot -.20 .14 .06 14
at 0.00 hips 0 .90 0  -8    lean 18
at 0.18 hips 0 .82 0   6    lean 22 0 8
at 0.36 hips 0 .84 0  -6    lean 16 0 4
at 0.48 hips 0 1.02 .02     lean 4
at 0.70 hips 0 1.03 0       lean 8
at 0.90 hips 0 1.03 0       lean -26
at 1.02 hips 0 1.02 0       lean -14
at 1.30 hips 0 .98 -.03     lean 10
at 1.46 hips 0 .72 -.08     lean 28
at 1.80 hips 0 .92 -.02     lean 8
at 0.00 ball .20 1.00 .28
at 0.18 ball .24 .98 .28
at 0.36 ball .18 1.20 .38
at 0.50 ball .08 1.60 .44
at 0.66 ball 0 2.10 .40
at 0.80 ball 0 2.38 .10
at 0.90 ball 0 2.24 -.26
at 0.98 rhand .22 2.10 -.24 back   lhand -.22 2.10 -.24 back
at 1.14 rhand .50 1.80 -.04 down   lhand -.50 1.80 -.04 down
at 1.30 rhand .56 1.36 .14 down    lhand -.56 1.36 .14 down
at 1.46 rhand .56 .98 .10 down     lhand -.56 .98 .10 down
at 1.80 rhand .34 .92 .12 rest     lhand -.34 .92 .12 rest
