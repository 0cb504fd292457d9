# over the shoulder to somebody behind
length 0.78
plant L 0 0.78  -.18 .04 -10
plant R 0 0.78   .18 .00  12
carry B 0.00 0.32
event 0.32 ball_out
at 0.00 hips 0 .93 -.02    lean 10          ball .04 1.16 .32    look 0 1.6 5
at 0.14 hips 0 .89 -.02    lean 18          ball .10 1.04 .34
at 0.26 lean -2            ball .14 1.70 .26
at 0.32 hips 0 .95 .02     lean -14         ball .12 2.04 .04    look .6 2.4 -2
at 0.40 ball .12 2.12 -.30   rhand .16 2.06 -.06 back  lhand -.08 2.00 .02 back
at 0.52 rhand .20 1.96 -.02 back  lhand -.14 1.88 .10 back
at 0.64 rhand .40 1.50 .24 in     lhand -.40 1.46 .24 in
at 0.78 hips 0 .94 -.02    lean 8           rhand .32 1.04 .26 in   lhand -.32 1.04 .26 in  look 0 1.6 5
