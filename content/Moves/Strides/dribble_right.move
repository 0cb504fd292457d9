use side_right
bounce R 0.00 0.37
carry  R 0.37 0.52
beat 0.00
at 0.00 rhand .50  .80 .30 down   lhand -.40 1.08 .32 guard
at 0.19 rhand .50  .92 .30 down
at 0.37 rhand .50 1.00 .27 down
