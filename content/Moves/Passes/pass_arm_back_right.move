# without a look
use pass_back_right
at 0.00 look -3 1.6 4
