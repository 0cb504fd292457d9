# heels kicked up behind him, and then both arms spread as if he could stay up there
use jumpshot
at 0.54 lfoot -.16 .26 -.30 50  rfoot .16 .22 -.28 50
at 0.74 lfoot -.20 .46 -.46 66  rfoot .20 .44 -.44 66
at 0.90 lfoot -.20 .34 -.34 50  rfoot .20 .32 -.32 50
at 0.00 lean 12
at 0.26 lean 24
at 0.46 lean 2
at 0.60 lean -10
at 0.74 lean -12
at 0.92 lean -6
at 1.04 lean 8
at 1.16 lean 18
at 1.50 lean 7
at 0.80 rhand .12 2.18 .44 flick   lhand -.14 1.98 .32 in
at 0.94 rhand .56 1.94 .20 down    lhand -.56 1.92 .20 down
at 1.06 rhand .76 1.56 .02 down    lhand -.76 1.56 .02 down
at 1.20 rhand .70 1.30 -.04 down   lhand -.70 1.30 -.04 down
at 1.50 rhand .36 1.00 .16 rest    lhand -.36 1.00 .16 rest
