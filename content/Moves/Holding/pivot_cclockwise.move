# one step around the left foot, to the right
length 0.60
at 0.00 root 0 0 0
at 0.40 root .02 .01 70
at 0.60 root .02 .01 75
plant L 0.00 0.60  -.20 .08 -47 75
plant R 0.00 0.10   .20 -.06 14
plant R 0.40 0.60   .21 -.04 14
carry B 0.00 0.60
event 0.02 start_keep_pivot
at 0.00 hips 0 .90 -.03   lean 18       ball .14 1.04 .32   look 0 1.7 6
at 0.20 hips 0 .86 -.02   lean 24 4 6   ball .20 .92 .30
at 0.40 hips 0 .87 -.03   lean 22 0 0   ball .17 .98 .32
at 0.60 hips 0 .90 -.03   lean 18       ball .14 1.04 .32
