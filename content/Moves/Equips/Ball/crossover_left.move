# sell the right side, then snap the ball low across to the left hand
length 0.62
at 0.00 root 0 0
at 0.20 root .16 .05
at 0.62 root -.38 .50
plant L 0.00 0.20  -.24  .06 -10
plant R 0.14 0.34   .26  .04  24
plant R 0.56 0.62   .24 -.06  16
plant L 0.34 0.62  -.30  .12 -20
carry  R 0.00 0.18
bounce RL 0.18 0.44
carry  L 0.44 0.62
event 0.46 cancel
event 0.08 ankleBreakEnabled
event 0.36 ankleBreakDisabled
event 0.04 crossOverEnabled
event 0.30 crossOverDisabled
event 0.06 collision_start
event 0.54 collision_end
sound 0.14 squeak
sound 0.34 squeak
at 0.00 hips 0 .84 -.06 8     lean 24        rhand .42 1.00 .30 down  lhand -.34 1.04 .32 guard  look 0 1.6 5
at 0.16 hips .10 .74 -.06 20  lean 32 10 10  rhand .56  .76 .28 down  lhand -.30  .90 .34 down
at 0.30 hips -.02 .76 -.02 -8  lean 34 -6 -8  rhand .30 .74 .44 in    lhand -.36  .74 .38 down
at 0.44 hips -.10 .80 .02 -16 lean 30 -8 -8  rhand .30 1.02 .40 guard  lhand -.44 .84 .34 down
at 0.62 hips 0 .84 0  -8      lean 26        rhand .32 1.10 .34 guard  lhand -.42 .98 .32 down
