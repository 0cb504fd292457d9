# the right hand alone, from the hip past the ear; the left one stays behind his back
use jumpshot
carry R 0.00 0.74
at 0.00 rhand .42 1.02 .30 up
at 0.26 rhand .52 .98 .14 up
at 0.46 rhand .46 1.60 .18 lay
at 0.60 rhand .30 2.04 .06 lay
at 0.74 rhand .16 2.30 .28 fwd
at 0.82 rhand .10 2.14 .48 flick
at 1.04 rhand .10 2.10 .50 flick
at 1.16 rhand .14 1.96 .48 flick
at 1.50 rhand .30 1.10 .30 rest
at 0.00 lhand -.40 1.00 .00 rest
at 0.26 lhand -.34 1.02 -.28 back
at 1.16 lhand -.34 1.02 -.28 back
at 1.50 lhand -.32 .94 .06 rest
at 0.00 hips 0 .93 -.02 14
at 0.26 hips 0 .80 -.06 24
at 0.46 hips 0 1.03 0   14
at 0.74 hips 0 1.02 0   -8
at 1.04 hips 0 .97 0    -4
at 1.16 hips 0 .86 -.05 0
at 1.50 hips 0 .94 -.02 0
