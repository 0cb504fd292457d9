# higher up than out of a plain dunk
use dunkfakepass_back
jump -0.17 0.62
plant L -0.27 -0.17  -.10 .00
plant R -0.27 -0.17   .10 .00
plant L 0.62 1.16  -.18 .00 -8
plant R 0.62 1.16   .18 .10  8
