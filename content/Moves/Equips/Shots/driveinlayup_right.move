# the end of a drive: low and long, the ball tucked away from the defender and rolled off an outstretched hand
use layupshot_rhand
at 0.00 lean 28        ball .26 .92 .28   rhand .20 1.90 .56 lay
at 0.20 lean 30 0 14   ball .34 .94 .18
at 0.40 lean 24 0 10   ball .32 1.10 .28
at 0.52 lean 14 2      ball .26 1.40 .44
at 0.70 lean 10 -6     rhand .22 1.90 .62 lay
at 0.84 lean 8 -10     rhand .16 2.18 .58 lay
at 0.98 rhand .16 2.16 .52 lay
at 1.08 rhand .42 1.86 .44 fwd
at 1.22 lean 8         rhand .36 1.56 .34 down
at 1.36 lean 26        rhand .50 1.02 .20 down
at 1.56 lean 8         rhand .34 .92 .12 rest
at 0.24 rfoot .10 .10 -.30 40
at 0.66 rfoot .14 .44 .30 4
at 0.88 rfoot .16 .30 .40 0
at 1.10 rfoot .18 .12 .16 6
