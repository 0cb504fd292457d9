# shows it in the right hand, and dunks it behind him with the left
use dunk_windmill
twirl
at 0.00 root 0 0 0
at 0.18 root 0 .50 0
at 0.46 root 0 1.14 0
at 0.74 root 0 1.53 90
at 0.90 root 0 1.75 140
at 1.02 root 0 1.86 160
at 1.30 root 0 2.06 345
at 1.48 root 0 2.16 360
at 1.80 root 0 2.20 360
carry S 0.00 0.48
carry R 0.48 0.64
carry L 0.74 0.90
at 0.20 rfoot .10 .10 -.32 40
at 0.62 rfoot .18 .54 .26 4    lfoot -.16 .10 -.30 50
at 0.88 rfoot .26 .50 .16 10   lfoot -.16 .16 -.20 40
at 1.12 rfoot .20 .16 .08 14   lfoot -.20 .10 -.06 20
at 0.00 hips 0 .90 0  -8    lean 18
at 0.18 hips 0 .82 0   6    lean 22 0 8
at 0.36 hips 0 .84 0  -6    lean 16 0 4
at 0.48 hips 0 1.02 .02     lean 2 -6 0
at 0.62 hips 0 1.03 0       lean -4 -12 0
at 0.76 hips 0 1.03 0       lean 0 0 0
at 0.90 hips 0 1.03 0       lean -10 14 -10
at 1.02 hips 0 1.02 0       lean -4 8 0
at 1.30 hips 0 .98 -.03     lean 10
at 1.46 hips 0 .72 -.08     lean 28
at 1.80 hips 0 .92 -.02     lean 8
at 0.00 ball .20 1.00 .28
at 0.18 ball .26 .96 .26
at 0.36 ball .26 1.24 .34
at 0.48 ball .36 1.60 .34
at 0.64 ball .50 2.10 .24
at 0.69 ball .10 2.30 .34
at 0.74 ball -.26 2.26 .24
at 0.00 rhand .30 1.20 .34 in
at 0.48 rhand .44 1.60 .32 lay
at 0.58 rhand .66 1.90 .20 lay
at 0.64 rhand .52 2.06 .24 in
at 0.74 rhand .30 1.96 .36 in
at 0.90 rhand .60 1.50 .20 down
at 1.30 rhand .56 1.36 .14 down
at 1.46 rhand .56 .98 .10 down
at 1.80 rhand .34 .92 .12 rest
at 0.00 lhand -.30 1.20 .34 guard
at 0.48 lhand -.36 1.60 .36 guard
at 0.62 lhand -.30 2.06 .26 in
at 0.74 lhand -.40 2.16 .20 in
at 0.82 lhand -.46 2.20 .00 fwd
at 0.90 lhand -.42 2.08 -.22 flick
at 1.00 lhand -.50 1.80 -.24 down
at 1.30 lhand -.56 1.36 .14 down
at 1.46 lhand -.56 .98 .10 down
at 1.80 lhand -.34 .92 .12 rest
