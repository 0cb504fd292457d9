# drop step: swings the right leg past the defender, and rolls off him to the left of the rim
length 0.84
twirl
at 0.00 root 0 0 175
at 0.26 root -.26 .08 225
at 0.54 root -.78 .54 315
at 0.84 root -.88 1.40 362
plant L 0.00 0.32  -.36 .02 -26 50
plant R 0.00 0.06   .32 .02  20
plant R 0.28 0.60   .20 .02  -26 60
plant L 0.60 0.84  -.14 .04 -6
at 0.84 rfoot .12 .22 -.34 40
carry  R 0.00 0.46
bounce R 0.46 0.78
carry  R 0.78 0.84
event 0.40 cancel
sound 0.28 squeak
at 0.00 hips 0 .79 -.10  8   lean 24         rhand .48  .94 .30 down  lhand -.52 1.10 .10 guard  look 0 1.6 5
at 0.26 hips 0 .74 -.04 10   lean 30 8 10    rhand .42  .90 .30 down  lhand -.50 1.12 .20 guard
at 0.46 hips 0 .78 0     6   lean 32 6 4     rhand .44  .80 .38 down  lhand -.44 1.10 .32 guard
at 0.64 hips 0 .84 0     0   lean 30         rhand .42  .92 .40 down  lhand -.36 1.10 .34 guard
at 0.84 hips 0 .88 0     8   lean 26 0 6     rhand .40 1.00 .38 down  lhand -.32 1.06 .20 guard
