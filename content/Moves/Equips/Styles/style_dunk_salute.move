# stays on the ring by one hand, turns to the crowd and salutes
use dunk_twohand
twirl
at 0.00 root 0 0 0
at 0.50 root 0 0.58 0
at 0.90 root 0 1.00 0
at 1.14 root 0 1.01 -140
at 1.42 root 0 1.02 -146
at 1.84 root 0 1.06 -10
at 2.20 root 0 1.10 0
effect 0.90 dunk
carry S 0.00 0.56
carry R 0.56 0.90
at 0.00 ball .16 1.06 .34
at 0.36 ball .22 .96 .28
at 0.43 ball .20 1.30 .42
at 0.56 ball .22 1.90 .26
at 0.00 rhand .30 1.30 .30 in
at 0.56 rhand .30 1.96 .18 lay
at 0.72 rhand .34 2.24 -.16 fwd
at 0.84 rhand .16 2.40 .30 fwd
at 0.90 rhand .08 2.20 .50 fwd
at 1.02 rhand .34 2.20 .24 fwd
at 1.14 rhand .38 2.20 -.10 in
at 1.42 rhand .38 2.20 -.10 in
at 1.62 rhand .50 1.80 .20 down
at 1.84 rhand .50 1.45 .16 down
at 1.98 rhand .56 .98 .10 down
at 2.20 rhand .34 .92 .12 rest
at 0.00 lhand -.30 1.30 .30 guard
at 0.50 lhand -.34 1.50 .40 guard
at 0.84 lhand -.52 1.40 .20 guard
at 1.00 lhand -.56 1.50 .16 down
at 1.12 lhand -.20 1.82 .20 head
at 1.36 lhand -.20 1.82 .20 head
at 1.50 lhand -.60 1.80 .30 down
at 1.84 lhand -.50 1.45 .16 down
at 1.98 lhand -.56 .98 .10 down
at 2.20 lhand -.34 .92 .12 rest
at 0.70 lfoot -.14 .40 -.30 50  rfoot .14 .50 .16 14
at 0.90 lfoot -.16 .24 -.20 40  rfoot .16 .40 .10 14
at 1.10 lfoot -.14 .10 .00 20   rfoot .16 .44 .16 10
at 1.28 lfoot -.14 .08 .02 20   rfoot .14 .50 .20 10
at 1.42 lfoot -.16 .10 .02 20   rfoot .16 .36 .10 16
at 0.00 hips 0 .90 0     lean 18
at 0.36 hips 0 .74 -.06  lean 32
at 0.50 hips 0 1.02 .04  lean 4
at 0.70 hips 0 1.02 0    lean -14 0 10
at 0.90 hips 0 1.02 0    lean 16 0 -8
at 1.12 hips 0 1.00 0    lean 0 -10 0
at 1.42 hips 0 1.02 0    lean 0 -10 0
at 1.84 hips 0 .98 -.03  lean 10
at 1.98 hips 0 .72 -.08  lean 28
at 2.20 hips 0 .92 -.02  lean 8
