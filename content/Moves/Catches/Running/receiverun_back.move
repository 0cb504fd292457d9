# caught on the run; the legs run on
use receive_chest
at 0.00 ball .20 1.86 .02   look 1 2.0 -2   rhand .40 1.60 .10 back  lhand -.10 1.70 .14 back
at 0.20 ball .20 1.86 .02   rhand .36 1.76 .02 back  lhand -.04 1.78 .04 back
at 0.36 ball .12 1.46 .30
at 0.55 ball .08 1.08 .32  look 0 1.6 5
