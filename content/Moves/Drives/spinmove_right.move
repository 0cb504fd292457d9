# back turn on the left foot; the right hand drags the ball around the hip
length 0.86
at 0.00 root 0 0 0
at 0.20 root -.04 .22 40
at 0.46 root .12 .48 210
at 0.66 root .34 .96 330
at 0.86 root .40 1.62 360
plant L 0.00 0.44  -.16 .10  -62 150
plant R 0.00 0.14   .20 -.04  10
plant R 0.42 0.68   .18  .06  -70 90
plant L 0.64 0.86  -.14  .10
carry  R 0.00 0.54
bounce R 0.54 0.82
carry  R 0.82 0.86
at 0.86 rfoot .10 .30 -.40 50
at 0.28 rfoot .22 .12 -.06 14
event 0.70 cancel
event 0.16 ankleBreakEnabled
event 0.50 ankleBreakDisabled
event 0.20 ankleBreaker
event 0.06 collision_start
event 0.74 collision_end
event 0.18 skillName
sound 0.42 squeak
at 0.00 hips 0 .84 -.04  8   lean 26         rhand .42  .98 .30 down  lhand -.34 1.08 .34 guard  look 0 1.6 5
at 0.20 hips 0 .78 0     0   lean 26 6 0     rhand .40  .92 .28 in    lhand -.44 1.16 .30 guard
at 0.46 hips 0 .80 0     0   lean 22 8 0     rhand .36  .96 .28 in    lhand -.46 1.18 .30 guard
at 0.58 rhand .44  .82 .34 down
at 0.70 hips 0 .84 0     0   lean 28         rhand .42 .92 .38 down   lhand -.36 1.10 .34 guard
at 0.86 hips 0 .88 0     8   lean 26 0 6     rhand .38 1.02 .42 down  lhand -.28 1.04 -.10 fist
