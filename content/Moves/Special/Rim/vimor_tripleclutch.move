# swings the ball to the right, to the left and up, his legs swinging against it
use vimor_scoopshot
carry B 0.00 0.90
carry R 0.90 1.02
at 0.46 tilt 0 0
at 0.62 tilt 0 14
at 0.84 tilt 0 -16
at 1.08 tilt 0 4
at 1.32 tilt 0 0
at 0.20 rfoot .10 .10 -.32 40
at 0.62 rfoot .12 .50 .30 10   lfoot -.36 .30 -.36 50
at 0.86 rfoot .40 .34 -.38 50  lfoot -.10 .52 .32 10
at 1.06 rfoot .14 .44 .22 10   lfoot -.16 .24 -.28 44
at 1.24 rfoot .20 .12 .02 16   lfoot -.20 .08 -.06 22
at 0.00 hips 0 .90 0        lean 18         ball .14 1.00 .34
at 0.20 hips 0 .82 0        lean 22         ball .16 .98 .34
at 0.36 hips 0 .84 0        lean 14         ball .14 1.30 .46
at 0.56 hips 0 1.03 0  10   lean -4 0 16    ball .30 1.96 .36
at 0.76 hips 0 1.02 0 -10   lean 14 0 -20   ball -.26 1.36 .46
at 0.90 hips 0 1.02 0       lean 4 0 0      ball .08 1.82 .52   rhand .14 1.74 .52 lay
at 1.02 hips 0 1.03 0  -8   lean -4 -8 -6   rhand .13 2.30 .38 lay   lhand -.52 1.56 .32 guard
at 1.12 rhand .14 2.20 .48 lay  lhand -.62 1.36 .14 guard
at 1.23 rhand .42 1.86 .50 fwd
at 1.36 hips 0 .97 0        lean 8          rhand .38 1.52 .34 down  lhand -.50 1.22 .16 down
at 1.52 hips 0 .74 -.06     lean 26         rhand .50 1.02 .20 down  lhand -.50 1.02 .16 down
at 1.76 hips 0 .92 -.02     lean 8          rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
camera 0.02 fadeIn
camera 1.12 fadeOut
