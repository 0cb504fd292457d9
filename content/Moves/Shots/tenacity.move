# stopped at the rim: pulls the ball down to his hip, and pushes it up again while he falls
length 1.20
at 0.00 root 0 0
at 0.66 root .12 -.30
at 1.20 root .14 -.38
jump -0.24 0.66
plant L -0.34 -0.24 -.14 .04
plant R -0.34 -0.24  .14 .00
plant L 0.66 1.20  -.20 .05 -8
plant R 0.66 1.20   .20 .02  8
carry B 0.00 0.42
event 0.42 ball_out
event 0.42 nomark_effect
event 0.66 land
at -0.01 lfoot -.18 .24 -.20 34  rfoot .18 .22 -.16 34
at 0.20 lfoot -.18 .40 .14 10    rfoot .18 .36 .18 10
at 0.46 lfoot -.20 .12 -.04 28   rfoot .20 .12 -.02 28
at 0.00 hips 0 1.02 0      lean -6         ball .04 2.10 .30  look 0 2.6 1.5
at 0.20 hips 0 1.00 0 16   lean 18 4 12    ball .20 1.40 .40
at 0.42 hips 0 1.03 0 0    lean -12        ball .08 2.22 .22
at 0.52 rhand .14 2.16 .30 flick   lhand -.18 2.02 .26 in
at 0.66 hips 0 .97 0       lean 6          rhand .36 1.80 .38 fwd   lhand -.42 1.66 .32 fwd
at 0.84 hips 0 .72 -.08    lean 28         rhand .54 1.04 .22 down  lhand -.54 1.04 .20 down
at 1.20 hips 0 .92 -.02    lean 8          rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
