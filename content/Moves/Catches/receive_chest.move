# hands go out to meet the ball and give with it
length 0.55
plant L 0 0.55  -.20 .05 -10
plant R 0 0.55   .20 .00  10
carry B 0.20 0.55
event 0.20 ball_in
at 0.00 hips 0 .92 -.02  lean 10   ball 0 1.40 .58   look 0 1.5 6   rhand .24 1.30 .40 fwd  lhand -.24 1.30 .40 fwd
at 0.20 hips 0 .90  .02  lean 14   ball 0 1.38 .56   rhand .16 1.38 .48 fwd  lhand -.16 1.38 .48 fwd
at 0.36 hips 0 .88 -.05  lean 8    ball 0 1.16 .30
at 0.55 hips 0 .91 -.02  lean 12   ball .06 1.08 .32
