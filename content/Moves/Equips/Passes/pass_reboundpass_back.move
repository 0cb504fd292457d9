# the outlet, on the way down from the catch
use pass_fakepass_back
pace 1.24
jump -0.36 0.50
plant L -0.46 -0.36  -.10 .00
plant R -0.46 -0.36   .10 .00
plant L 0.50 0.94  -.18 .00 -8
plant R 0.50 0.94   .18 .10  8
