# too late or too short, and he knows it
use block_forward
at 0.44 rhand .22 2.30 .06 fwd
at 0.00 rhand .42 1.20 .30 guard
at 0.12 rhand .46 1.00 .10 guard
at 0.26 rhand .26 1.90 .22 fwd
at 0.54 rhand .24 2.26 .22 fwd
at 0.86 rhand .40 1.50 .36 down
at 1.15 rhand .46 1.10 .32 guard
