# reaches in and keeps the ball
use steal
length 0.80
at 0.80 ball .12 1.04 .32
carry R 0.22 0.36
carry B 0.56 0.80
at 0.36 ball .16 1.00 .46
at 0.56 ball .12 1.04 .36
