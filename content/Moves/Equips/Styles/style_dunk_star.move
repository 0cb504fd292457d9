# legs wide apart, one hand at his toes, and the other one at the ring
use dunk_windmill
at 0.20 rfoot .10 .10 -.32 40
at 0.60 rfoot .42 .50 .16 0     lfoot -.42 .50 .16 0
at 0.74 rfoot .74 .74 .30 0     lfoot -.74 .74 .30 0
at 0.92 rfoot .70 .66 .26 0     lfoot -.70 .66 .26 0
at 1.12 rfoot .26 .18 .06 14    lfoot -.26 .18 .04 14
at 0.00 hips 0 .90 0  -8    lean 18
at 0.18 hips 0 .82 0   6    lean 22 0 8
at 0.36 hips 0 .84 0  -6    lean 16 0 4
at 0.48 hips 0 1.02 .02     lean 4
at 0.74 hips 0 1.03 0       lean 16 14 0
at 0.90 hips 0 1.03 0       lean 20 8 -6
at 1.10 hips 0 1.02 0       lean 8
at 1.30 hips 0 .98 -.03     lean 10
at 1.46 hips 0 .72 -.08     lean 28
at 1.80 hips 0 .92 -.02     lean 8
at 0.00 ball .20 1.00 .28
at 0.18 ball .26 .96 .26
at 0.36 ball .24 1.24 .36
at 0.48 ball .30 1.66 .36
at 0.00 rhand .30 1.40 .30 in
at 0.48 rhand .36 1.70 .34 in
at 0.64 rhand .40 2.14 .10 lay
at 0.80 rhand .26 2.40 .10 fwd
at 0.90 rhand .10 2.16 .52 flick
at 1.00 rhand .12 1.90 .58 flick
at 1.30 rhand .46 1.36 .26 down
at 1.46 rhand .56 .98 .10 down
at 1.80 rhand .34 .92 .12 rest
at 0.00 lhand -.30 1.30 .34 guard
at 0.48 lhand -.40 1.30 .44 guard
at 0.72 lhand -.66 1.00 .40 down
at 0.90 lhand -.66 1.00 .36 down
at 1.10 lhand -.60 1.30 .20 down
at 1.30 lhand -.56 1.36 .16 down
at 1.46 lhand -.56 .98 .10 down
at 1.80 lhand -.34 .92 .12 rest
