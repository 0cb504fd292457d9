# the catch is the first step past the defender
use receive_chest
length 0.80
at 0.00 root 0 0
at 0.20 root 0.15 0.05
at 0.56 root 1.20 0.40
at 0.80 root 1.50 0.50
plant L 0.00 0.22  -.20 .05 -10
plant R 0.00 0.30   .20 .00  10
plant L 0.46 0.80  -.20 .08 -8
plant R 0.58 0.80   .20 -.02  10
carry B 0.00 0.80
at 0.80 ball .14 1.02 .34
