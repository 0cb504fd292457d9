# two-handed off two feet, and a moment on the ring. "fit" scales the jump until this body's ball clears the rim.
length 2.20
at 0.00 root 0 0
at 0.50 root 0 0.58
at 0.90 root 0 1.00
at 1.40 root 0 1.02
at 1.84 root 0 1.06
at 2.20 root 0 1.10
jump 0.50 1.84
hang 0.92 1.42
fit rim_out 3.12
plant R 0.00 0.14   .11  .02
plant L 0.00 0.06  -.12 -.16
plant L 0.24 0.50  -.14 .06
plant R 0.36 0.50   .14 .00
plant L 1.84 2.20  -.20 .05 -8
plant R 1.84 2.20   .20 .02 8
carry B 0.00 0.90
event 0.50 jump
event 0.56 cancel
event 0.90 rim_out
effect 0.90 dunkTwohand
event 0.90 ball_out
event 0.90 nomark_effect
event 1.84 land
camera 0.25 zoomIn
camera 1.84 zoomOutNoGoal
at 0.00 hips 0 .90 0     lean 18    ball .16 1.06 .34   look 0 2.8 2.4
at 0.36 hips 0 .74 -.06  lean 32    ball .18 .94 .28
at 0.43 ball .10 1.34 .48
at 0.50 hips 0 1.02 .04  lean 4     ball .05 1.75 .34
at 0.70 hips 0 1.02 0    lean -16   ball 0 2.30 -.08   lfoot -.18 .34 -.40 40  rfoot .18 .24 -.30 40
at 0.84 hips 0 1.02 0    lean 10    ball 0 2.38 .40    lfoot -.22 .30 -.10 30  rfoot .22 .26 -.05 30
at 0.90 hips 0 1.02 0    lean 18    ball 0 2.18 .52
at 0.96 rhand .19 2.18 .42 fwd      lhand -.19 2.18 .42 fwd
at 1.10 hips 0 1.00 .16  lean -6    lfoot -.20 .44 .34 4     rfoot .20 .40 .38 4      look 0 2.2 3
at 1.28 hips 0 1.00 -.04 lean 12    lfoot -.18 .30 -.30 34   rfoot .18 .34 -.26 34
at 1.42 hips 0 1.02 0    lean 2     rhand .19 2.18 .42 fwd   lhand -.19 2.18 .42 fwd   lfoot -.20 .14 -.06 26  rfoot .20 .14 -.02 26
at 1.62 rhand .44 1.84 .30 fwd      lhand -.44 1.84 .30 fwd
at 1.84 hips 0 .98 -.03  lean 10    rhand .50 1.45 .16 down  lhand -.50 1.45 .16 down  look 0 1.6 4
at 1.98 hips 0 .72 -.08  lean 28    rhand .56 .98 .10 down   lhand -.56 .98 .10 down
at 2.20 hips 0 .92 -.02  lean 8     rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
