# shows the ball high, snatches it down to his tucked knees, and lays it up lying to the side
use vimor_scoopshot
carry B 0.00 0.86
carry R 0.86 1.02
at 0.50 tilt 0 0
at 0.92 tilt 0 20
at 1.32 tilt 0 0
at 0.20 rfoot .10 .10 -.32 40
at 0.78 rfoot .16 .62 .26 10   lfoot -.14 .58 .20 14
at 1.02 rfoot .10 .24 -.14 44  lfoot -.46 .34 -.16 44
at 1.22 rfoot .20 .12 .02 16   lfoot -.20 .08 -.06 22
at 0.00 hips 0 .90 0        lean 18         ball .14 1.00 .34
at 0.20 hips 0 .82 0        lean 22         ball .16 .98 .34
at 0.36 hips 0 .84 0        lean 14         ball .10 1.36 .46
at 0.56 hips 0 1.03 0       lean -8         ball 0 2.14 .36
at 0.76 hips 0 1.00 0       lean 22 0 8     ball .14 1.36 .52
at 0.86 hips 0 1.02 0       lean 8 0 4      ball .18 1.70 .52   rhand .22 1.62 .52 lay
at 1.02 hips 0 1.03 0  -8   lean -4 -8 -6   rhand .04 2.28 .38 lay   lhand -.62 1.50 .24 guard
at 1.12 rhand .10 2.20 .48 lay  lhand -.66 1.34 .10 guard
at 1.23 rhand .42 1.86 .50 fwd
at 1.36 hips 0 .97 0        lean 8          rhand .38 1.52 .34 down  lhand -.50 1.22 .16 down
at 1.52 hips 0 .74 -.06     lean 26         rhand .50 1.02 .20 down  lhand -.50 1.02 .16 down
at 1.76 hips 0 .92 -.02     lean 8          rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
camera 0.02 fadeIn
camera 1.12 fadeOut
