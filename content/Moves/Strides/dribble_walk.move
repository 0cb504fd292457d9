use walk
bounce R 0.00 0.66
carry  R 0.66 0.92
beat 0.00
at 0.00 hips 0 .885 -.02  7     lean 17 0  4
at 0.25 hips -.025 .915 -.02 0
at 0.46 hips 0 .885 -.02 -7     lean 17 0 -4
at 0.71 hips .025 .915 -.02 0
at 0.00 rhand .41  .80 .34 down   lhand -.34 1.06 .28 guard
at 0.33 rhand .41  .92 .33 down
at 0.66 rhand .41 1.02 .30 down
