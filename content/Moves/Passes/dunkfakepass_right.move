# out of a dunk that he only showed
use pass_layup_right
jump -0.08 0.62
plant L -0.18 -0.08  -.10 .00
plant R -0.18 -0.08   .10 .00
plant L 0.62 1.16  -.18 .00 -8
plant R 0.62 1.16   .18 .10  8
