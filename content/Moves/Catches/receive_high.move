# above the head, one step back
length 0.70
plant L 0.00 0.14  -.20 .05 -10
plant R 0.00 0.14   .20 .00  10
plant L 0.46 0.70  -.20 .05 -10
plant R 0.46 0.70   .20 .00  10
hop 0.14 0.46
carry B 0.30 0.70
event 0.30 ball_in
sound 0.14 Jump
at 0.00 hips 0 .90 -.02  lean 10   ball 0 2.16 .36   look 0 2.8 5   rhand .30 1.30 .34 fwd  lhand -.30 1.30 .34 fwd
at 0.14 hips 0 .86 -.03  lean 8    rhand .26 1.70 .32 fwd  lhand -.26 1.70 .32 fwd
at 0.30 hips 0 1.00 0    lean -2   ball 0 2.16 .36
at 0.46 hips 0 .94 0     lean 8    ball 0 1.62 .34
at 0.70 hips 0 .90 -.02  lean 12   ball .06 1.10 .32   look 0 1.7 5
