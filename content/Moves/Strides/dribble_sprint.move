# the ball is pushed far ahead
use sprint
bounce R 0.00 0.40
carry  R 0.40 0.56
beat 0.00
at 0.00 rhand .36  .84 .56 down   lhand -.29 1.02 -.36 fist
at 0.22 rhand .36 1.00 .54 down
at 0.28 lhand -.12 1.40 .38 fist
at 0.40 rhand .36 1.12 .44 down
at 0.14 lhand -.31 1.08 .04 fist
at 0.42 lhand -.31 1.08 .04 fist
