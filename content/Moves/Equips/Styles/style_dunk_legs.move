# turned to the side, from hand to hand under the raised thigh, and then there is still time to throw it down
use dunk_farBasic
twirl
at 0.00 root 0 0 0
at 0.18 root 0 .70 0
at 0.46 root 0 1.66 -20
at 0.62 root 0 2.00 -78
at 0.70 root 0 2.14 -74
at 0.88 root 0 2.46 0
at 0.90 root 0 2.50 0
at 1.30 root 0 2.92 0
at 1.48 root 0 3.06 0
at 1.80 root 0 3.10 0
carry B 0.00 0.48
carry L 0.48 0.60
carry R 0.68 0.90
at 0.20 rfoot .10 .10 -.32 40
at 0.58 rfoot .26 .70 .52 -10   lfoot -.14 .06 -.30 46
at 0.70 rfoot .28 .66 .46 -6    lfoot -.16 .10 -.36 50
at 0.88 rfoot .22 .36 .10 20    lfoot -.18 .20 -.30 44
at 1.12 rfoot .22 .14 .04 16    lfoot -.20 .08 -.04 22
at 0.00 hips 0 .90 0  -8    lean 18
at 0.18 hips 0 .82 0   6    lean 22 0 8
at 0.36 hips 0 .84 0  -6    lean 26 0 4
at 0.48 hips 0 1.00 .02     lean 30
at 0.64 hips 0 1.03 0       lean 40 8 0
at 0.80 hips 0 1.03 0       lean -6 0 4
at 0.90 hips 0 1.03 0 -12   lean 18 -6 -10
at 1.30 hips 0 .98 -.03     lean 10
at 1.46 hips 0 .72 -.08     lean 28
at 1.80 hips 0 .92 -.02     lean 8
at 0.00 ball .20 1.00 .28
at 0.18 ball .20 .94 .30
at 0.36 ball .06 .92 .46
at 0.48 ball -.08 .86 .46
at 0.60 ball -.02 .68 .30
at 0.64 ball .14 .64 .28
at 0.68 ball .34 .74 .24
at 0.00 lhand -.20 1.00 .30 in
at 0.48 lhand -.18 .84 .46 in
at 0.60 lhand -.12 .68 .30 in
at 0.70 lhand -.30 .84 .34 in
at 0.86 lhand -.56 1.40 .20 down
at 1.00 lhand -.56 1.36 .10 down
at 1.30 lhand -.52 1.36 .16 down
at 1.46 lhand -.56 .98 .10 down
at 1.80 lhand -.34 .92 .12 rest
at 0.00 rhand .30 1.00 .30 in
at 0.48 rhand .40 .96 .40 in
at 0.60 rhand .50 .78 .20 in
at 0.68 rhand .46 .76 .20 in
at 0.78 rhand .52 1.60 .04 up
at 0.85 rhand .30 2.28 .16 fwd
at 0.90 rhand .08 2.16 .54 flick
at 1.00 rhand .10 1.90 .58 flick
at 1.30 rhand .46 1.36 .26 down
at 1.46 rhand .56 .98 .10 down
at 1.80 rhand .34 .92 .12 rest
pace .9
