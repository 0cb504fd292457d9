# a burst of two long steps with one hand out
length 0.70
at 0.00 root 0 0
at 0.14 root 0 .22
at 0.44 root 0 1.30
at 0.70 root 0 1.80
plant R 0.00 0.10   .18 -.04  8
plant L 0.00 0.16  -.18 -.14 -10
plant R 0.26 0.40   .14 -.06
plant L 0.46 0.70  -.24  .16 -14
plant R 0.58 0.70   .26  .00  14
event 0.06 collision_start
event 0.60 collision_end
event 0.44 penetration
event 0.12 skillName
# at a shooter the dash is stretched until this hand is at its goal
carry R 0.43 0.45
at 0.00 hips 0 .82 -.06  8   lean 26        rhand .52 1.06 .30 guard  lhand -.50 1.12 .32 guard  look 0 1.5 4
at 0.20 hips 0 .78 .02 -10   lean 36 0 -8   rhand .40 1.20 .56 guard  lhand -.36 1.00 .00 fist
at 0.44 hips 0 .78 .00 6     lean 28 0 4    rhand .46 1.60 .50 fwd    lhand -.50 1.10 .20 guard
at 0.70 hips 0 .78 -.08      lean 24        rhand .60 1.16 .32 guard  lhand -.60 1.12 .34 guard
