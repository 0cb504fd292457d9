# thrown high over his partner, he dunks with both hands on the way down
length 1.84
at 0.00 root 0 0
at 0.14 root 0 .26
at 0.42 root 0 .84
at 1.12 root 0 2.00
at 1.36 root 0 2.14
at 1.84 root 0 2.18
jump 0.14 1.36
fit rim_out 3.12
plant L 0.00 0.14  -.10 -.02
plant R 0.00 0.01   .10 -.40
plant L 1.36 1.84  -.20 .05 -8
plant R 1.36 1.84   .20 .02 8
carry B 0.00 1.12
event 0.14 jump
event 0.32 cancel
event 1.12 rim_out
effect 1.12 dunkTwohand
event 1.12 ball_out
event 1.12 nomark_effect
event 1.36 land
camera 0.02 fadeIn
camera 0.02 zoomIn
camera 1.22 fadeOut
camera 1.36 zoomOutNoGoal
at 0.00 hips 0 .86 0     lean 24    ball .16 1.06 .40   look 0 2.0 2.4
at 0.14 hips 0 1.00 .02  lean 12    ball .10 1.30 .46
at 0.32 hips 0 1.00 0    lean 16    ball .05 1.56 .46   lfoot -.16 .40 -.16 40  rfoot .14 .50 .20 10
at 0.52 hips 0 1.02 0    lean 0     ball 0 2.10 .34     lfoot -.30 .20 -.10 40  rfoot .30 .20 .00 40
at 0.82 hips 0 1.02 0    lean -20   ball 0 2.28 -.12    lfoot -.22 .52 -.48 60  rfoot .22 .48 -.44 60
at 1.04 hips 0 1.02 0    lean 10    ball 0 2.38 .40     lfoot -.22 .30 -.10 30  rfoot .22 .26 -.05 30
at 1.12 hips 0 1.02 0    lean 18    ball 0 2.18 .52
at 1.18 rhand .24 2.06 .48 fwd      lhand -.24 2.06 .48 fwd   lfoot -.20 .14 -.02 26  rfoot .20 .14 -.02 26
at 1.36 hips 0 .98 -.03  lean 10    rhand .50 1.50 .30 down  lhand -.50 1.50 .30 down  look 0 1.6 4
at 1.54 hips 0 .68 -.08  lean 32    rhand .56 .94 .14 down   lhand -.56 .94 .14 down
at 1.84 hips 0 .92 -.02  lean 8     rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
