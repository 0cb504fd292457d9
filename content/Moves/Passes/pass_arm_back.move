# around the back with one hand
length 0.90
plant L 0 0.90  -.20 .04 -10
plant R 0 0.90   .20 .00  14
carry B 0.00 0.12
carry R 0.12 0.36
event 0.36 ball_out
at 0.00 hips 0 .91 -.02 0     lean 14         ball .10 1.06 .32   look 2 1.6 5    rhand .40 1.02 .20 in   lhand -.30 1.10 .34 in
at 0.12 hips 0 .87 .00 12     lean 18 4 10    ball .30 .98 .20    rhand .44 .96 .14 in   lhand -.28 1.16 .36 guard
at 0.24 hips 0 .86 .04 20     lean 16 4 16    rhand .46 .96 -.12 in
at 0.36 hips 0 .88 .04 8      lean 14 0 4     rhand .34 .98 -.34 in    lhand -.46 1.10 .20 guard
at 0.46 rhand .26 1.04 -.36 in
at 0.58 rhand .48 .96 -.26 in
at 0.74 rhand .52 .98 .04 in
at 0.90 hips 0 .94 -.02       lean 8          rhand .32 1.00 .24 in   lhand -.32 1.02 .26 in   look 0 1.6 5
