# looking the other way
use pass_right
at 0.00 look -3 1.6 4
