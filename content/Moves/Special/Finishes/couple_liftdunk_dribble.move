# one hard dribble up to the partner, in the time that he takes to get there
use fakepass_dash
carry  R 0.00 0.12
bounce R 0.12 0.50
carry  R 0.50 0.64
at 0.00 grip 20
at 0.00 rhand .38 1.00 .32 down
at 0.14 rhand .40  .84 .44 down
at 0.34 rhand .40  .94 .44 down
at 0.64 rhand .34 1.04 .40 down
