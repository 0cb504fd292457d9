# the ball at his neck, the other arm out at the rim: he turns and puts it
use jumpshot
carry R 0.00 0.74
plant R 0.00 0.46   .10 -.16  70
plant L 0.00 0.46  -.04  .26  30
plant L 1.04 1.50  -.16 -.10  8
plant R 1.04 1.50   .12  .22  0
at 0.00 hips 0 .86 -.04 50   lean 12 10 10
at 0.28 hips 0 .74 -.10 62   lean 8 26 16
at 0.46 hips 0 1.02 0   26   lean 0 8 6
at 0.74 hips 0 1.02 0  -22   lean 6 -8 -16
at 1.04 hips 0 .97 0   -26   lean 10 -4 -10
at 1.18 hips 0 .84 -.05 -20  lean 18 0 -6
at 1.50 hips 0 .94 -.02 0    lean 7
at 0.00 rhand .26 1.42 .10 up
at 0.28 rhand .22 1.36 -.06 up
at 0.46 rhand .24 1.66 .10 up
at 0.62 rhand .20 1.90 .26 lay
at 0.74 rhand .14 2.16 .50 fwd
at 0.84 rhand .06 2.08 .60 flick
at 1.04 rhand .02 1.96 .60 flick
at 1.50 rhand .28 1.06 .30 rest
at 0.00 lhand -.20 1.50 .56 down
at 0.28 lhand -.10 1.86 .60 down
at 0.46 lhand -.20 2.00 .52 down
at 0.62 lhand -.56 1.60 .20 fist
at 0.74 lhand -.56 1.26 -.12 fist
at 1.04 lhand -.54 1.16 -.16 fist
at 1.50 lhand -.32 .96 .16 rest
at 0.62 rfoot .16 .16 -.10 30   lfoot -.20 .30 -.30 50
at 0.84 rfoot .16 .14 .10 20    lfoot -.24 .40 -.40 60
