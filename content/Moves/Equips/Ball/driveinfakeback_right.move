# slams the brakes on a drive to the right and hops back, the ball staying in the same hand
length 0.78
at 0.00 root 0 0 16
at 0.18 root .08 .26 10
at 0.46 root .02 -.62 0
at 0.78 root 0 -.78 0
hop 0.26 0.44
plant R 0.00 0.14   .18 -.16  10
plant L 0.00 0.26  -.16  .22
plant R 0.44 0.78   .24 -.06  18
plant L 0.48 0.78  -.24  .14 -8
carry  R 0.00 0.20
bounce R 0.20 0.56
carry  R 0.56 0.78
event 0.10 ankleBreakEnabled
event 0.44 ankleBreakDisabled
event 0.06 collision_start
event 0.60 collision_end
event 0.2 skillName
sound 0.08 squeak
sound 0.44 squeak
at 0.00 hips 0 .86 .02    lean 32      rhand .40 .98 .42 down  lhand -.32 1.08 .34 guard  look 0 1.6 5
at 0.18 hips 0 .74 -.06   lean 14 4    rhand .46 .78 .30 down  lhand -.36 1.16 .42 guard
at 0.36 hips 0 .90 -.04   lean 10      rhand .46 .94 .24 down  lhand -.38 1.22 .38 guard
at 0.56 hips 0 .78 -.08 8 lean 24      rhand .42 .96 .28 down  lhand -.34 1.06 .34 guard
at 0.78 hips 0 .84 -.06 10 lean 24     rhand .42 1.00 .30 down lhand -.34 1.10 .34 guard
