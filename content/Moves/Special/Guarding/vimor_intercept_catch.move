# pounces on the pass at full stretch, and wraps the ball up
length 0.84
at 0.00 root 0 0
at 0.06 root 0 .06
at 0.26 root 0 .56
at 0.50 root 0 .92
at 0.84 root 0 1.00
hop 0.08 0.46
plant L 0.00 0.08  -.18 -.08 -8
plant R 0.00 0.08   .18  .00  8
plant R 0.46 0.84   .22  .16  10
plant L 0.52 0.84  -.24 -.08 -12
carry B 0.22 0.84
event 0.22 ball_in
sound 0.46 squeak
at 0.26 lfoot -.14 .36 -.52 60   rfoot .14 .26 -.30 40
at 0.00 hips 0 .80 -.04   lean 26   ball 0 1.46 .92   look 0 1.5 4   rhand .42 1.20 .44 guard  lhand -.42 1.20 .44 guard
at 0.22 hips 0 .98 .08    lean 42   ball 0 1.46 .92
at 0.46 hips 0 .88 .02    lean 30   ball .06 1.16 .50
at 0.60 hips 0 .74 -.06   lean 34 0 14   ball .16 .92 .38
at 0.84 hips 0 .86 -.02   lean 20   ball .14 1.04 .34
