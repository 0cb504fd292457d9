# out of a drive to the right: plants the outer foot, snaps the ball low across and goes left
length 0.66
at 0.00 root 0 0 14
at 0.16 root .14 .20 4
at 0.38 root -.34 .56 -38
at 0.66 root -1.10 1.50 -24
plant L 0.00 0.10  -.20 -.04 -6
plant R 0.00 0.02   .20 -.04 10
plant R 0.14 0.30   .30  .06  20
plant L 0.33 0.47  -.12  .00 -4
plant R 0.60 0.66   .10  .10
at 0.46 rfoot .12 .24 -.16 30
at 0.66 lfoot -.10 .28 -.40 50
carry  R 0.00 0.14
bounce RL 0.14 0.40
carry  L 0.40 0.66
event 0.04 crossOverEnabled
event 0.26 crossOverDisabled
event 0.26 ankleBreakEnabled
event 0.40 ankleBreakDisabled
event 0.06 collision_start
event 0.58 collision_end
event 0.14 skillName
camera 0.04 elevateDown
camera 0.58 elevateUp
sound 0.12 squeak
at 0.00 hips 0 .84 -.02 8     lean 30        rhand .42  .98 .36 down  lhand -.34 1.04 .32 guard  look 0 1.6 5
at 0.14 hips .04 .72 -.04 16  lean 32 -6 10  rhand .52  .76 .32 down  lhand -.30  .90 .34 down
at 0.28 hips -.04 .74 0 -4    lean 38 -10 -6 rhand .30 .76 .46 in     lhand -.36  .74 .42 down
at 0.42 hips -.02 .82 .02 -6  lean 36 -6 -6  rhand .28 1.02 .40 guard lhand -.42 .84 .44 down
at 0.66 hips 0 .90 0  -8      lean 26        rhand .30 1.08 .20 guard lhand -.40 .98 .42 down
