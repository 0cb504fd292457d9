use run
bounce R 0.00 0.48
carry  R 0.48 0.66
beat 0.00
at 0.00 rhand .38  .80 .42 down   lhand -.26 1.02 -.28 fist
at 0.25 rhand .38  .98 .42 down
at 0.33 lhand -.16 1.26 .34 fist
at 0.48 rhand .38 1.08 .38 down
