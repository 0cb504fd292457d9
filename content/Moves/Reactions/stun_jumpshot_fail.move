# the shot is taken from his hands: he comes down with them still up, and lands heavily
length 0.90
# a skill shot is blocked in his hands, a moment before the ball is taken from them
carry R 0.00 0.90
at 0.00 root 0 0
at 0.44 root 0 -.26
at 0.90 root 0 -.30
plant L 0.00 0.90  -.19 .10 -10
plant R 0.00 0.22   .18 .00 10
plant R 0.42 0.90   .24 -.14 22
at 0.00 hips 0 .98 0       lean -8        rhand .24 2.04 .22 fwd   lhand -.26 1.96 .26 fwd   look 0 3.0 3
at 0.18 hips 0 .90 0       lean -16 4 6   rhand .54 1.76 .08 fwd   lhand -.56 1.66 .14 fwd
at 0.44 hips 0 .72 -.10    lean 30 0 4    rhand .62 .98 .22 down   lhand -.60 .96 .24 down   look -2 1.0 2
at 0.90 hips 0 .90 -.03    lean 14        rhand .38 1.00 .24 in    lhand -.38 1.00 .24 in    look 0 1.5 5
