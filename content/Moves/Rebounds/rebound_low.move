# a ball that is nearly down: knees bent until it comes, then a short hop and both hands at the chest
length 1.09
at 0.00 root 0 0
at 0.15 root 0 0.06
at 0.44 root 0 .30
at 1.09 root 0 .42
jump 0.32 0.60
plant L 0.00 0.32  -.19 .02 -6
plant R 0.00 0.32   .19 .00  6
plant L 0.60 1.09  -.26 .05 -12
plant R 0.60 1.09   .26 .02  12
carry B 0.46 1.09
event 0.32 jump
event 0.46 ball_in
event 0.20 cancel
event 0.60 land
event 0.70 reboundPass
at 0.00 hips 0 .86 -.05  lean 16   ball 0 1.62 .46   look 0 2.2 2   rhand .34 1.20 .34 fwd  lhand -.34 1.20 .34 fwd
at 0.24 hips 0 .80 -.07  lean 22   rhand .34 1.24 .36 fwd  lhand -.34 1.24 .36 fwd
at 0.46 hips 0 .97 0     lean 8    ball 0 1.62 .46   rhand .18 1.60 .44 fwd  lhand -.18 1.60 .44 fwd
at 0.60 hips 0 .92 -.02  lean 16   ball 0 1.34 .34
at 0.76 hips 0 .76 -.10  lean 28 0 8   ball .02 1.16 .34   look 1 1.6 5
at 1.09 hips 0 .88 -.05  lean 18   ball .08 1.08 .34
