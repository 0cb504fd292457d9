# a wall of both arms, straight up, and no swat
use block_forward
at 0.00 rhand .44 1.16 .34 guard  lhand -.46 1.10 .34 guard
at 0.17 rhand .34 1.72 .42 fwd    lhand -.36 1.68 .42 fwd
at 0.35 rhand .20 2.30 .18 fwd    lhand -.22 2.28 .18 fwd
at 0.55 rhand .24 2.24 .26 fwd    lhand -.26 2.22 .26 fwd
at 0.77 rhand .44 1.56 .42 down   lhand -.46 1.54 .42 down
at 1.05 rhand .46 1.10 .32 guard  lhand -.46 1.10 .34 guard
at 0.00 lean 20
at 0.17 lean 4
at 0.40 lean -4
at 0.77 lean 8
at 0.89 lean 24
at 1.05 lean 18
