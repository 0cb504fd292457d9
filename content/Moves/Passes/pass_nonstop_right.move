use pass_nonstop_center
at 0.00 ball 0 1.34 .54   look 3 1.5 4
at 0.12 ball 0 1.34 .54
at 0.17 ball .10 1.32 .44
at 0.22 ball .46 1.32 .44   lean 14 6 20
at 0.30 ball .70 1.34 .50   rhand .58 1.28 .42 push  lhand .32 1.28 .50 push
at 0.00 lean 12
at 0.56 lean 8  rhand .32 1.04 .30 in    lhand -.30 1.04 .30 in
at 0.00 rhand .20 1.32 .42 fwd  lhand -.20 1.32 .42 fwd
