# two-hand chest pass with a step into it
length 0.72
plant R 0.00 0.72   .14 -.10  10
plant L 0.00 0.08  -.14  .00
plant L 0.27 0.72  -.13  .36
carry B 0.00 0.30
event 0.30 ball_out
at 0.00 hips 0 .93 -.02       lean 10    ball 0 1.18 .32   look 0 1.5 6
at 0.13 hips 0 .88 -.08       lean 6     ball 0 1.24 .22
at 0.30 hips 0 .88  .14       lean 20    ball 0 1.34 .66
at 0.38 ball 0 1.38 .92
at 0.38 hips 0 .88  .16       lean 22    rhand .17 1.32 .74 push  lhand -.17 1.32 .74 push
at 0.50 rhand .19 1.26 .70 push  lhand -.19 1.26 .70 push
at 0.72 hips 0 .94  .10       lean 8     rhand .30 1.02 .30 in    lhand -.30 1.02 .30 in
