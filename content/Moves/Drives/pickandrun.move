# rolls off the screen with a hand up for the ball
use fakepass_dash
at 0.00 grip 20
at 0.00 rhand .20 1.20 .30 in
at 0.16 rhand .40 1.20 .44 fwd
at 0.38 rhand .38 1.66 .56 fwd
at 0.64 rhand .36 1.84 .42 fwd
