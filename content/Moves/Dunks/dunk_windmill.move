# off the left foot; the arm swings the ball down, back and around in a full circle
length 1.80
at 0.00 root 0 0
at 0.18 root 0 .50
at 0.46 root 0 1.14
at 0.90 root 0 1.75
at 1.30 root 0 2.06
at 1.48 root 0 2.16
at 1.80 root 0 2.20
jump 0.46 1.30
fit rim_out 3.12
plant L 0.00 0.03  -.10 -.20
plant R 0.00 0.01   .10 -.42
plant R 0.08 0.21   .10 -.06
plant L 0.33 0.46  -.08 -.04
plant R 1.30 1.80   .20  .06  8
plant L 1.30 1.80  -.20  .00 -8
carry S 0.00 0.48
carry R 0.48 0.90
event 0.46 jump
event 0.56 cancel
event 0.90 rim_out
effect 0.90 dunk
event 0.90 ball_out
event 0.90 nomark_effect
event 1.30 land
camera 0.21 move
camera 1.30 zoomOutNoGoal
at 0.20 rfoot .10 .10 -.32 40
at 0.62 rfoot .14 .50 .16 14
at 0.84 rfoot .18 .40 -.02 24
at 1.12 rfoot .22 .14 .04 16
at 0.64 lfoot -.12 .12 -.40 56
at 0.86 lfoot -.18 .22 -.26 44
at 1.14 lfoot -.20 .08 -.04 22
at 0.00 hips 0 .90 0  -8    lean 18        ball .20 1.00 .28   look 0 3.0 2.4   rhand .30 1.40 .40 in
at 0.18 hips 0 .82 0   6    lean 22 0 8    ball .26 .96 .26
at 0.36 hips 0 .84 0  -6    lean 16 0 4    ball .22 1.20 .32
at 0.48 hips 0 1.02 .02 -4  lean 4 2       ball .24 1.40 .40   rhand .34 1.44 .44 in  lhand -.34 1.44 .40 guard
at 0.58 hips 0 1.03 0   8   lean -4 0 8    rhand .50 1.02 .06 in    lhand -.46 1.62 .40 guard
at 0.68 hips 0 1.03 0  14   lean -14 -4 14 rhand .56 1.36 -.40 in
at 0.78 hips 0 1.03 0   4   lean -10 -6 4  rhand .38 2.14 -.22 fwd   lhand -.52 1.40 .30 guard
at 0.86 hips 0 1.03 0  -8   lean 8 -6 -8   rhand .18 2.38 .28 fwd
at 0.90 hips 0 1.03 0 -12   lean 18 -6 -10 rhand .10 2.18 .52 flick
at 1.00 rhand .10 1.90 .58 flick  lhand -.56 1.30 .00 rest
at 1.30 hips 0 .98 -.03     lean 10        rhand .46 1.36 .26 down  lhand -.52 1.36 .16 down
at 1.46 hips 0 .72 -.08     lean 28        rhand .56 .98 .10 down   lhand -.56 .98 .10 down
at 1.80 hips 0 .92 -.02     lean 8         rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
at 0.42 ball .22 1.30 .42
