# back and to the side, up at once
use jumpshot_quick
at 0.00 root 0 0
at 0.20 root -0.53 -.34
at 0.38 root -0.62 -.42
at 0.62 root -0.65 -.46
at 1.25 root -0.67 -.48
plant R 0.00 0.03  0.24 .10 0
plant L 0.00 0.04  -.16 .00 0
plant L 0.16 0.38  -0.16 .02 0
plant R 0.26 0.38  0.16 .06 0
plant L 0.87 1.25  -.17 .08  0
plant R 0.87 1.25   .15 .14  0
