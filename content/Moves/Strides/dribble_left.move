# The mirrored step lands its left foot at 0.26, so the ball's beat starts there as well.
use side_left
bounce R 0.26 0.63
carry  R 0.63 0.78
beat 0.26
at 0.26 rhand .38  .80 .34 down   lhand -.44 1.08 .32 guard
at 0.45 rhand .38  .92 .34 down
at 0.11 rhand .38 1.00 .31 down
