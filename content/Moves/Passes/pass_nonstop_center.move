# the ball is hardly there when it is gone again
length 0.56
plant L 0 0.56  -.18 .06 -8
plant R 0 0.56   .18 .00  10
carry B 0.12 0.22
event 0.12 ball_in
event 0.22 ball_out
at 0.00 hips 0 .92 -.02   lean 12   ball 0 1.34 .54   look 0 1.5 5   rhand .20 1.32 .42 fwd  lhand -.20 1.32 .42 fwd
at 0.12 hips 0 .91 -.01   lean 12   ball 0 1.34 .54
at 0.17 ball 0 1.32 .42
at 0.22 hips 0 .90 .06    lean 18   ball 0 1.34 .66
at 0.30 ball 0 1.36 .90   rhand .18 1.30 .72 push  lhand -.18 1.30 .72 push
at 0.56 hips 0 .94 .02    lean 8    rhand .30 1.04 .30 in    lhand -.30 1.04 .30 in
