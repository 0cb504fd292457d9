# holds it up on one palm, and hits it with the fist of the other hand
use jumpshot
carry L 0.00 0.74
at 0.00 lhand -.34 1.10 .36 up
at 0.26 lhand -.42 1.16 .36 up
at 0.46 lhand -.44 1.66 .30 up
at 0.62 lhand -.36 1.96 .28 up
at 0.74 lhand -.26 2.06 .30 up
at 0.84 lhand -.40 1.86 .34 up
at 1.04 lhand -.46 1.40 .30 fist
at 1.50 lhand -.30 1.06 .24 rest
at 0.00 rhand .44 1.20 .10 fist
at 0.26 rhand .52 1.26 -.06 fist
at 0.46 rhand .62 1.66 -.06 fist
at 0.64 rhand .62 1.86 -.08 fist
at 0.74 rhand .10 2.04 .16 fist
at 0.80 rhand -.10 2.08 .44 fist
at 0.96 rhand -.10 1.96 .52 fist
at 1.10 rhand .10 1.60 .46 fist
at 1.50 rhand .30 1.14 .28 fist
at 0.00 hips 0 .93 -.02 10   lean 12 0 6
at 0.26 hips 0 .76 -.08 20   lean 22 0 12
at 0.46 hips 0 1.03 0   20   lean 0 0 14
at 0.62 hips 0 1.02 0   20   lean -10 0 16
at 0.76 hips 0 1.02 0  -14   lean 12 0 -18
at 1.04 hips 0 .97 0   -10   lean 12 0 -8
at 1.16 hips 0 .84 -.05 -4   lean 16
at 1.50 hips 0 .94 -.02 0    lean 7
