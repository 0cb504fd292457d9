# reaches into the lane with both hands, and stays where he stands
length 0.72
plant L 0.00 0.72  -.20 -.16 -10
plant R 0.00 0.06   .20  .00  12
plant R 0.24 0.72   .20  .30   8
carry B 0.26 0.72
event 0.26 ball_in
at 0.00 hips 0 .84 -.06      lean 22        ball .06 1.36 .78   look 0 1.5 4   rhand .46 1.20 .40 guard  lhand -.46 1.16 .40 guard
at 0.26 hips 0 .80 .10       lean 32        ball .06 1.36 .78
at 0.46 hips 0 .82 .06       lean 24        ball .10 1.14 .40
at 0.72 hips 0 .88 0         lean 16        ball .12 1.06 .34
