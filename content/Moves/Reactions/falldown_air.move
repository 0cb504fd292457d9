# hit at the top of a jump: down onto the back
use falldown_ground
jump -0.50 0.50
plant L -0.60 -0.50 -.16 .10 -8
plant R -0.60 -0.50  .16 .00 10
plant L 1.00 2.30  -.19 .10 -8
plant R 1.00 1.46   .21 .28  8
plant R 1.66 2.30   .19 .02 12
at -0.01 lfoot -.16 .10 .06 0   rfoot .16 .16 .10 0
at 0.24 lfoot -.18 .14 .30 -20 rfoot .18 .24 .34 -24
at 0.46 lfoot -.18 .18 .62 -34  rfoot .20 .26 .60 -30
at 0.62 lfoot -.20 .17 .68 -40  rfoot .22 .26 .64 -36
at 0.86 lfoot -.20 .04 .40 0    rfoot .22 .08 .50 -6
at 1.56 rfoot .20 .10 .10 10
