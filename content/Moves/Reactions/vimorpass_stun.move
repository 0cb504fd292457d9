# a pass whistles past his ear: he ducks behind his arms and peers out
length 1.10
plant L 0.00 1.10  -.24 .06 -12
plant R 0.00 1.10   .24 -.04 16
at 0.00 hips 0 .88 0          lean 14        rhand .42 1.06 .32 guard  lhand -.42 1.06 .32 guard  look 0 1.6 4
at 0.20 hips 0 .70 -.12 -10   lean 30 -6 -12 rhand .18 1.36 .50 fwd    lhand -.20 1.30 .48 fwd    look -.6 .4 1.4
at 0.60 hips 0 .68 -.12 -8    lean 32 -4 -10 rhand .18 1.32 .50 fwd    lhand -.20 1.26 .48 fwd
at 0.84 hips 0 .80 -.07 6     lean 20 2 8    rhand .36 1.24 .42 fwd    lhand -.36 1.20 .42 fwd    look 2 1.5 2
at 1.10 hips 0 .90 -.03       lean 14        rhand .40 1.04 .30 guard  lhand -.40 1.04 .30 guard  look 0 1.5 5
