# two-handed dunk off two feet. "fit" scales the jump until this body's ball clears the rim at rim_out.
length 1.80
at 0.00 root 0 0
at 0.50 root 0 0.58
at 0.90 root 0 1.00
at 1.34 root 0 1.22
at 1.80 root 0 1.28
jump 0.50 1.34
fit rim_out 3.12
plant R 0.00 0.14   .11  .02
plant L 0.00 0.06  -.12 -.16
plant L 0.24 0.50  -.14 .06
plant R 0.36 0.50   .14 .00
plant L 1.34 1.80  -.20 .05 -8
plant R 1.34 1.80   .20 .02 8
carry B 0.00 0.90
event 0.50 jump
event 0.90 rim_out
event 0.90 ball_out
event 1.34 land
event 0.56 cancel
at 0.00 hips 0 .90 0     lean 18    ball .16 1.06 .34   look 0 2.8 2.4
at 0.36 hips 0 .74 -.06  lean 32    ball .18 .94 .28
at 0.50 hips 0 1.02 .04  lean 4     ball .05 1.75 .34
at 0.70 hips 0 1.02 0    lean -16   ball 0 2.30 -.08   lfoot -.18 .34 -.40 40  rfoot .18 .24 -.30 40
at 0.84 hips 0 1.02 0    lean 10    ball 0 2.38 .40    lfoot -.22 .30 -.10 30  rfoot .22 .26 -.05 30
at 0.90 hips 0 1.02 0    lean 18    ball 0 2.18 .52
at 0.98 rhand .17 2.05 .48 flick  lhand -.17 2.05 .48 flick
at 1.34 hips 0 .98 -.03  lean 10    rhand .50 1.45 .16 down   lhand -.50 1.45 .16 down
at 1.48 hips 0 .72 -.08  lean 28    rhand .56 .98 .10 down   lhand -.56 .98 .10 down
at 1.80 hips 0 .92 -.02  lean 8     rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
at 0.43 ball .10 1.34 .48
