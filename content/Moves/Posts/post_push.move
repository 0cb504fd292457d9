# 1.7 m/s toward the rim, back first, in short wide steps
length 0.56 loop
twirl
at 0    root 0 0 160
at 0.56 root 0 .95 160
plant L 0.00 0.32  -.27 .02 -16
plant R 0.28 0.60   .27 .02  20
bounce R 0.00 0.40
carry  R 0.40 0.56
beat 0.00
at 0.00 hips -.02 .78 -.12 8   lean 26 -4 -6   rhand .50 .76 .36 down   lhand -.56 1.10 .00 guard  look -4 1.6 -1
at 0.20 hips -.02 .80 -.12 8   lean 24 -4 -8   rhand .50 .86 .34 down
at 0.40 hips -.02 .80 -.12 6   lean 22 -4 -8   rhand .50 .96 .30 down   lhand -.58 1.14 -.02 guard
