# high toward the rim, with a look up
use pass_overhead
at 0.00 look 0 3.4 5
at 0.38 ball 0 2.14 .32
at 0.00 ball 0 1.20 .34
at 0.20 ball 0 1.86 .04
at 0.28 ball 0 2.02 .02
at 0.46 ball 0 2.24 .60
