# first step of a drive: low, long, and past the defender before the ball is back
length 0.64
at 0.00 root 0 0
at 0.16 root .12 .12 22
at 0.36 root .66 .66 34
at 0.64 root 1.02 1.90 4
plant R 0.00 0.14   .22  .04  10
plant L 0.00 0.20  -.20 -.16 -10
plant R 0.36 0.49   .12 -.06
plant L 0.60 0.64  -.09  .10
carry  R 0.00 0.14
bounce R 0.14 0.52
carry  R 0.52 0.64
event 0.46 cancel
event 0.54 drivein_layup
event 0.18 startled
event 0.16 ankleBreakEnabled
event 0.40 ankleBreakDisabled
# the first window that closes takes the other one with it
event 0.36 freezeEnabled
event 0.40 freezeDisabled
event 0.06 collision_start
event 0.56 collision_end
# alone the body shows a drive from 0.15 on
sound 0.16 squeak
at 0.64 rfoot .10 .32 -.44 54
at 0.24 rfoot .14 .16 .34 -6
at 0.48 lfoot -.10 .26 -.10 30
at 0.00 hips 0 .84 -.04  8    lean 24         rhand .42 1.02 .30 down  lhand -.34 1.08 .34 guard  look 0 1.6 5
at 0.14 hips 0 .74  .04  14   lean 40 0 10    rhand .44  .84 .56 down  lhand -.40 1.00 .10 guard
at 0.34 hips 0 .80  .04 -12   lean 42 0 -10   rhand .40  .90 .66 down  lhand -.16 1.10 .40 guard
at 0.52 hips 0 .90  .00 -6    lean 32 0 -6    rhand .38 1.02 .50 down  lhand -.14 1.20 .38 guard
at 0.64 hips 0 .92  .00  8    lean 26 0 8     rhand .36  .96 .50 down  lhand -.36 1.00 .10 fist
