# a small hook off both feet: the shoulder keeps the defender away, the wrist does the rest
use hookshot
at 0.00 root 0 0 0
at 0.30 root 0 .04 -70
at 0.46 root 0 .06 -84
at 0.90 root 0 .08 -84
at 1.40 root 0 .10 -30
jump 0.46 0.92
plant L 0.00 0.46  -.14 .04  -60 -14
plant R 0.00 0.20   .18 .00  0
plant R 0.34 0.46   .16 .02  0
plant L 0.92 1.40  -.17 .04 -8
plant R 0.92 1.40   .17 .02 10
event 0.40 cancel
event 0.46 jump
event 0.74 ball_out
event 0.74 nomark_effect
event 0.92 land
carry R 0.34 0.74
at 0.60 rfoot .17 .04 -.04 30  lfoot -.17 .04 -.04 30
at 0.00 hips 0 .90 -.02     lean 16
at 0.26 hips 0 .74 -.04     lean 22 8 0
at 0.46 hips 0 1.00 0       lean 6 -6 0
at 0.60 hips 0 1.00 0       lean 0 -14 0
at 0.74 hips 0 1.00 0       lean 0 -20 0
at 0.92 hips 0 .96 0        lean 8 -8 0
at 1.06 hips 0 .80 -.06     lean 22
at 1.40 hips 0 .92 -.02     lean 8
at 0.00 rhand .40 1.20 .20 in
at 0.34 rhand .52 1.04 .10 up
at 0.50 rhand .62 1.40 .04 up
at 0.62 rhand .46 1.90 .04 up
at 0.74 rhand .06 2.14 .06 fwd
at 0.84 rhand -.16 1.90 .12 flick
at 1.00 rhand -.08 1.72 .26 flick
at 1.14 rhand .40 1.10 .26 down
at 1.40 rhand .34 .92 .12 rest
at 0.00 lhand -.34 1.30 .36 guard
at 0.46 lhand -.28 1.34 .40 fist
at 0.74 lhand -.26 1.40 .38 fist
at 1.00 lhand -.44 1.20 .20 down
at 1.40 lhand -.34 .92 .12 rest
