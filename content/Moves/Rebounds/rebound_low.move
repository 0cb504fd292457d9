# a ball that is nearly down: a short hop and both hands at the chest
length 0.95
at 0.00 root 0 0
at 0.30 root 0 .30
at 0.95 root 0 .42
jump 0.18 0.46
plant L 0.00 0.18  -.19 .02 -6
plant R 0.00 0.18   .19 .00  6
plant L 0.46 0.95  -.26 .05 -12
plant R 0.46 0.95   .26 .02  12
carry B 0.32 0.95
event 0.18 jump
event 0.32 ball_in
event 0.36 cancel
event 0.46 land
event 0.56 reboundPass
at 0.00 hips 0 .86 -.05  lean 16   ball 0 1.62 .46   look 0 2.2 2   rhand .34 1.20 .34 fwd  lhand -.34 1.20 .34 fwd
at 0.10 hips 0 .80 -.07  lean 22   rhand .34 1.24 .36 fwd  lhand -.34 1.24 .36 fwd
at 0.32 hips 0 .97 0     lean 8    ball 0 1.62 .46   rhand .18 1.60 .44 fwd  lhand -.18 1.60 .44 fwd
at 0.46 hips 0 .92 -.02  lean 16   ball 0 1.34 .34
at 0.62 hips 0 .76 -.10  lean 28 0 8   ball .02 1.16 .34   look 1 1.6 5
at 0.95 hips 0 .88 -.05  lean 18   ball .08 1.08 .34
