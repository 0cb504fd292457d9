# a dive along the floor, and up again with the ball
length 1.50
at 0.00 root 0 0
at 0.20 root 0 .40
at 0.50 root 0 1.50
at 0.80 root 0 1.90
at 1.50 root 0 2.00
plant L 0.00 0.20  -.14 .06
plant R 0.00 0.08   .14 -.10
plant L 1.10 1.50  -.22 .10 -12
plant R 1.22 1.50   .22 .00 14
carry B 0.44 1.50
event 0.44 ball_in
at 0.34 rfoot .12 .40 -.80 60  lfoot -.12 .30 -.70 60
at 0.50 rfoot .12 .20 -.92 70  lfoot -.12 .16 -.90 70
at 0.80 rfoot .14 .06 -.90 70  lfoot -.14 .06 -.88 70
at 1.02 rfoot .18 .10 -.30 40  lfoot -.20 .08 -.10 20
at 0.00 hips 0 .86 0     tilt 0 0   lean 24   ball 0 .20 .95   look 0 .4 2   rhand .30 .90 .50 in  lhand -.30 .90 .50 in
at 0.20 hips 0 .72 .10   tilt 20 0  lean 36   rhand .24 .70 .74 in  lhand -.24 .70 .74 in
at 0.44 hips 0 .30 -.06  tilt 62 0  lean 14   ball 0 .20 .90
at 0.80 hips 0 .24 -.06  tilt 72 0  lean 0    ball 0 .24 .80
at 0.88 hips 0 .46 -.06
at 1.10 hips 0 .60 -.06  tilt 20 0  lean 44   ball 0 .44 .52
at 1.50 hips 0 .88 -.02  tilt 0 0   lean 18   ball .08 1.04 .34   look 0 1.6 6
