# past the right hip to somebody behind
length 0.74
plant L 0 0.74  -.18 .04 -8
plant R 0 0.74   .20 .00  26
carry B 0.00 0.18
carry R 0.18 0.32
event 0.32 ball_out
at 0.00 hips 0 .92 -.02 0     lean 12          ball .08 1.10 .32    look .6 1.5 4   rhand .34 1.10 .20 in  lhand -.30 1.10 .34 in
at 0.18 hips 0 .88 -.02 14    lean 18 4 14     ball .26 1.04 .24    rhand .36 1.04 .22 in  lhand -.20 1.16 .36 in
at 0.32 hips 0 .88 .00 30     lean 16 8 30     rhand .66 1.02 -.20 back   look 3 1.4 -1
at 0.42 rhand .70 1.08 -.30 back   lhand -.28 1.20 .34 guard
at 0.58 rhand .56 1.10 -.06 in
at 0.74 hips 0 .94 -.02 4     lean 8           rhand .32 1.02 .26 in   lhand -.32 1.04 .26 in  look 0 1.6 5
