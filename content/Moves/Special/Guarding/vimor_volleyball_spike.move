# drawn like a bow, one hand aiming at the ball, then the smash
use block_forward
fit ball_in 3.05
at 0.00 root 0 0
at 0.17 root .01 .10
at 0.40 root .10 .56
at 0.77 root .14 .80
at 1.05 root .14 .86
at 0.00 lean 20        lhand -.46 1.10 .34 guard
at 0.17 lean 0 0 10    lhand -.34 1.74 .44 fwd
at 0.30 lean -20 -6 22 lhand -.22 2.14 .36 fwd
at 0.43 lean 10 -8 -8  lhand -.44 1.56 .44 down
at 0.57 lean 30 -4 -20 lhand -.52 1.10 .06 rest
at 0.77 lean 14        lhand -.50 1.16 .16 guard
at 0.89 lean 24        lhand -.52 1.04 .24 guard
at 1.05 lean 18        lhand -.46 1.10 .34 guard
at 0.34 rfoot .14 .52 -.44 60   lfoot -.14 .52 -.44 60
at 0.58 rfoot .20 .16 .14 10    lfoot -.20 .16 .14 10
