# knocked backward onto the floor and up again
length 2.30
at 0.00 root 0 0
at 0.60 root 0 -.60
at 1.00 root 0 -.70
at 2.30 root 0 -.40
plant L 0.00 0.22  -.16 .10 -8
plant R 0.00 0.12   .16 .00 10
plant L 1.00 2.30  -.19 .10 -8
plant R 1.00 1.46   .21 .28  8
plant R 1.66 2.30   .19 .02 12
event 0.56 land
sound 0.56 crash
at 0.24 rfoot .18 .10 .26 -24
at 0.46 lfoot -.18 .18 .62 -34  rfoot .20 .26 .60 -30
at 0.62 lfoot -.20 .17 .68 -40  rfoot .22 .26 .64 -36
at 0.86 lfoot -.20 .04 .40 0    rfoot .22 .08 .50 -6
at 1.56 rfoot .20 .10 .10 10
at 0.00 hips 0 .94 0     tilt 0 0     lean 6     rhand .40 1.20 .36 fwd   lhand -.40 1.20 .36 fwd   look 0 1.6 5
at 0.14 hips 0 .88 -.14  tilt -14 0   lean -10   rhand .60 1.40 .30 fwd   lhand -.60 1.44 .26 fwd
at 0.38 hips 0 .46 -.16  tilt -34 0   lean 18    rhand .62  .60 -.30 down  lhand -.62 .60 -.30 down
at 0.56 hips 0 .15 .00   tilt -52 0   lean 26    rhand .56  .08 -.44 down  lhand -.56 .08 -.44 down
at 0.76 hips 0 .13 .00   tilt -76 0   lean 6     rhand .66  .08 -.50 down  lhand -.66 .08 -.46 down  look 0 2.4 3
at 1.04 hips 0 .13 -.04  tilt -74 0   lean 12    rhand .60  .06 -.34 down  lhand -.60 .06 -.30 down  look 0 2.0 2
at 1.34 hips 0 .15 -.06  tilt -30 0   lean 36    rhand .46 .05 -.42 down  lhand -.30 .70 .32 guard  look 0 1.4 5
at 1.60 hips -.02 .34 -.04 tilt 0 6   lean 44    rhand .44 .05 -.24 down  lhand -.26 .80 .56 guard
at 1.84 hips 0 .58 .02   tilt 6 0     lean 46    rhand .36 .52 .26 rest   lhand -.28 .66 .40 rest
at 2.30 hips 0 .94 0     tilt 0 0     lean 8     rhand .33 .88 .12 rest   lhand -.33 .88 .12 rest   look 0 1.7 6
carry R 0.00 0.20
