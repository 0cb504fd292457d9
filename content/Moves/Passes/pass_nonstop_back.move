# over the shoulder at once
use pass_nonstop_center
at 0.00 ball 0 1.40 .50
at 0.12 ball 0 1.40 .50
at 0.17 ball 0 1.76 .30
at 0.22 ball 0 2.02 .04
at 0.30 ball 0 2.10 -.24   rhand .14 2.02 -.02 back  lhand -.14 2.00 -.02 back
at 0.00 rhand .20 1.36 .40 fwd  lhand -.20 1.36 .40 fwd
at 0.42 rhand .36 1.60 .26 in  lhand -.36 1.60 .26 in
at 0.56 rhand .30 1.04 .30 in    lhand -.30 1.04 .30 in
