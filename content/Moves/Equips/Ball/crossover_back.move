# pulls the ball back between the legs and steps away
length 0.70
at 0.00 root 0 0
at 0.20 root 0 .08
at 0.48 root 0 -.62
at 0.70 root 0 -.96
plant L 0.00 0.22  -.24  .16 -10
plant R 0.00 0.34   .24 -.10  20
plant L 0.42 0.70  -.24  .14 -10
plant R 0.56 0.70   .24 -.02  16
carry  R 0.00 0.16
bounce RL 0.16 0.44
carry  L 0.44 0.70
event 0.48 cancel
event 0.08 ankleBreakEnabled
event 0.34 ankleBreakDisabled
event 0.04 crossOverEnabled
event 0.30 crossOverDisabled
event 0.06 collision_start
event 0.60 collision_end
event 0.14 skillName
sound 0.42 squeak
at 0.00 hips 0 .84 -.04 8    lean 26         rhand .42 1.00 .30 down  lhand -.34 1.04 .32 guard  look 0 1.6 5
at 0.16 hips 0 .74 .02 14    lean 34 4 6     rhand .34 .74 .36 down   lhand -.36 .96 .34 guard
at 0.44 hips 0 .78 -.06 -10  lean 18 -4 -4   rhand .36 1.02 .34 guard lhand -.42 .86 .26 down
at 0.70 hips 0 .85 -.03 -6   lean 20         rhand .34 1.08 .34 guard lhand -.42 .98 .30 down
