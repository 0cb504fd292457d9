# from the baseline under the board, and the ball goes back over the head; the game stretches the way
use layupshot_rhand
fit ball_out 2.85
event 0.40 collision
event 0.52 jump
event 0.84 ball_out
event 0.84 nomark_effect
event 1.22 land
at 0.00 root 0 0
at 0.20 root 0 .42
at 0.52 root 0 1.06
at 0.84 root 0 1.50
at 1.22 root 0 1.86
at 1.38 root 0 1.96
at 1.56 root 0 2.00
at 0.00 hips 0 .88 0  -8    lean 22        look 0 1.8 3    rhand .16 2.20 .20 lay
at 0.20 hips 0 .80 0   6    lean 28 0 8
at 0.40 hips 0 .82 0  -6    lean 22 0 4    look 0 2.4 2
at 0.52 hips 0 1.02 .02 -6  lean 2 2
at 0.70 hips 0 1.03 .04 4   lean -14 -4    rhand .16 2.16 .16 lay   look 0 3.4 .4
at 0.84 hips 0 1.03 .06 14  lean -26 -6    rhand .14 2.24 -.14 lay
at 0.98 rhand .16 2.20 -.12 lay   look 0 3.4 .4
at 1.10 rhand .42 1.90 .22 fwd
at 1.22 hips 0 .97 0 8      lean 4         rhand .42 1.56 .34 down  look 0 1.8 3
at 1.36 hips 0 .74 -.06     lean 26        rhand .50 1.02 .20 down
at 1.56 hips 0 .92 -.02     lean 8         rhand .34 .92 .12 rest
