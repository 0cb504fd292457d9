# to somebody near on the right
use pass_right
at 0.30 ball .42 1.18 .40
at 0.00 ball 0 1.12 .32
at 0.14 ball -.06 1.16 .26
at 0.38 ball .60 1.20 .46
