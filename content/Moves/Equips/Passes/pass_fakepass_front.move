# up as for the shot, and both hands drop the ball over the blocker
use pass_fakepass_right
at 0.00 hips 0 1.00 0   lean 4     ball .10 1.78 .32   look 0 1.8 4
at 0.14 hips 0 1.02 0   lean -10   ball .02 2.04 .12
at 0.26 hips 0 1.02 0   lean 12    ball 0 2.08 .44
at 0.36 ball 0 2.00 .84   rhand .16 1.94 .60 flick  lhand -.16 1.94 .60 flick
at 0.62 hips 0 .97 0    lean 10    rhand .40 1.40 .44 down  lhand -.40 1.40 .44 down
at 0.78 hips 0 .78 -.06 lean 24    rhand .50 1.02 .16 down  lhand -.50 1.02 .16 down
at 1.16 hips 0 .92 -.02 lean 8     rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest   look 0 1.6 5
