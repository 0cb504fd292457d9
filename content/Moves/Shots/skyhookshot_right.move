use skyhookshot
at 0.00 root 0 0 0
at 0.30 root .26 .10 -60
at 0.46 root .40 .14 -76
at 1.00 root .86 .18 -44
at 1.40 root .94 .20 -20
