# holds it up on one palm, and hits it with the fist of the other hand
use jumpshot
carry L 0.00 0.74
at 0.00 lhand -.18 1.10 .36 up
at 0.26 lhand -.10 1.10 .42 up
at 0.46 lhand -.04 1.62 .40 up
at 0.62 lhand .02 1.98 .36 up
at 0.74 lhand .04 2.10 .36 up
at 0.84 lhand -.16 1.90 .40 up
at 1.04 lhand -.40 1.40 .34 fist
at 1.50 lhand -.30 1.06 .24 rest
at 0.00 rhand .40 1.10 .14 fist
at 0.26 rhand .44 1.12 -.10 fist
at 0.46 rhand .50 1.60 -.16 fist
at 0.64 rhand .46 1.84 -.20 fist
at 0.74 rhand .14 2.08 .24 fist
at 0.80 rhand .04 2.14 .50 fist
at 0.96 rhand .04 2.02 .58 fist
at 1.10 rhand .16 1.66 .46 fist
at 1.50 rhand .30 1.14 .28 fist
at 0.00 hips 0 .93 -.02 10   lean 12 0 6
at 0.26 hips 0 .76 -.08 20   lean 22 0 12
at 0.46 hips 0 1.03 0   20   lean 0 0 14
at 0.62 hips 0 1.02 0   20   lean -10 0 16
at 0.76 hips 0 1.02 0  -14   lean 12 0 -18
at 1.04 hips 0 .97 0   -10   lean 12 0 -8
at 1.16 hips 0 .84 -.05 -4   lean 16
at 1.50 hips 0 .94 -.02 0    lean 7
