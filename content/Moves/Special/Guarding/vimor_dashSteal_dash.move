# darts in low, the stealing arm cocked behind him
length 0.42
at 0.00 root 0 0
at 0.08 root 0 .18
at 0.26 root 0 1.26
at 0.42 root 0 1.90
plant R 0.00 0.05   .20 -.02  10
plant L 0.00 0.11  -.20 -.10 -10
plant R 0.21 0.31   .12 -.06
plant L 0.38 0.42  -.20  .10 -10
at 0.13 rfoot .14 .16 .24 -4
at 0.42 rfoot .16 .16 -.36 40
at 0.22 lfoot -.12 .30 -.44 56
at 0.31 lfoot -.14 .22 -.02 16
event 0.02 fx_ghost_on
event 0.38 fx_ghost_off
# the dash is stretched until this hand is at the ball
event 0.40 ball_in
carry L 0.39 0.41
sound 0.03 squeak
at 0.00 hips 0 .80 -.06 0   lean 26        rhand .56 1.05 .28 guard  lhand -.56 1.12 .32 guard  look 0 1.1 3
at 0.12 hips 0 .74 .04 8    lean 46 0 10   rhand .58 .88 .04 rest    lhand -.34 .96 .64 guard
at 0.26 hips 0 .76 .04 12   lean 48 0 16   rhand .56 1.04 -.14 rest  lhand -.22 .96 .78 guard
at 0.42 hips 0 .76 -.02 12  lean 36 0 16   rhand .64 .90 .04 up      lhand -.40 1.04 .52 guard
