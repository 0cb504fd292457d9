use backpedal
bounce R 0.00 0.43
carry  R 0.43 0.60
beat 0.00
at 0.00 hips 0 .85 -.06 6     lean 20
at 0.30 hips 0 .85 -.06 12    lean 20
at 0.00 rhand .42  .80 .28 down   lhand -.36 1.10 .34 guard
at 0.22 rhand .42  .92 .27 down
at 0.43 rhand .42 1.00 .24 down
