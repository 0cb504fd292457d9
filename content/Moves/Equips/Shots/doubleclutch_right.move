# in the air already: down past the defender and up on the right side of the rim
length 1.24
at 0.00 root 0 0
at 0.40 root .26 .60
at 0.72 root .34 .86
at 1.24 root .36 .98
jump 0.02 0.74
plant L 0.00 0.02  -.10 .00
plant R 0.00 0.02   .10 .00
plant L 0.74 1.24  -.18 .00 -8
plant R 0.74 1.24   .18 .10  8
carry B 0.00 0.30
carry R 0.30 0.48
event 0.48 ball_out
event 0.74 land
at 0.00 hips 0 1.02 0      lean 0         ball .14 2.04 .34    look 0 3.0 2   rhand .20 1.70 .40 lay  lhand -.34 1.50 .36 guard
at 0.20 hips 0 1.00 0 10   lean 14 6 8    ball .30 1.34 .34    rfoot .14 .40 .10 10  lfoot -.12 .10 -.24 44
at 0.30 hips 0 1.02 0 8    lean 8 6 6     ball .34 1.50 .40
at 0.48 hips 0 1.03 0 -4   lean 0 2 0     rhand .34 2.24 .34 lay   lhand -.50 1.40 .24 guard
at 0.58 rhand .34 2.18 .38 lay
at 0.74 hips 0 .97 0       lean 8         rhand .44 1.56 .34 down  lhand -.48 1.20 .16 down
at 0.90 hips 0 .76 -.06    lean 26        rhand .50 1.02 .20 down  lhand -.50 1.02 .16 down
at 1.24 hips 0 .92 -.02    lean 8         rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
