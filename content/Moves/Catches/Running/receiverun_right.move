# caught on the run; the legs run on
use receive_chest
at 0.00 ball .42 1.34 .36   look 3 1.5 3   rhand .56 1.30 .24 fwd  lhand .10 1.32 .40 fwd
at 0.20 ball .42 1.34 .36   rhand .50 1.34 .30 fwd  lhand .16 1.34 .42 fwd
at 0.36 ball .20 1.18 .30
at 0.55 ball .08 1.08 .32  look 0 1.6 5
