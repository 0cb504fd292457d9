# a burst of two long steps with one hand out, a little faster than most people run
length 0.54
at 0.00 root 0 0
at 0.10 root 0 .30
at 0.36 root 0 2.05
at 0.54 root 0 2.90
plant R 0.00 0.07   .18 -.04  8
plant L 0.00 0.11  -.18 -.14 -10
plant R 0.22 0.31   .14 -.06
plant L 0.40 0.54  -.24  .06 -14
plant R 0.49 0.54   .26  .00  14
event 0.05 collision_start
event 0.48 collision_end
event 0.36 penetration
event 0.10 skillName
# at a shooter the dash is stretched until this hand is at its goal
carry R 0.35 0.37
at 0.00 hips 0 .82 -.06  8   lean 26        rhand .52 1.06 .30 guard  lhand -.50 1.12 .32 guard  look 0 1.5 4
at 0.16 hips 0 .80 .02 -10   lean 34 0 -8   rhand .40 1.20 .56 guard  lhand -.36 1.00 .00 fist
at 0.36 hips 0 .80 .00 6     lean 28 0 4    rhand .46 1.60 .50 fwd    lhand -.50 1.10 .20 guard
at 0.54 hips 0 .78 -.08      lean 24        rhand .60 1.16 .32 guard  lhand -.60 1.12 .34 guard
