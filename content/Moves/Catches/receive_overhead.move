# a long ball: up to it with both hands, down and steady
length 1.10
at 0.00 root 0 0
at 0.50 root 0 -.16
at 1.10 root 0 -.20
jump 0.22 0.74
plant L 0.00 0.22  -.18 .04 -6
plant R 0.00 0.22   .18 .00  6
plant L 0.74 1.10  -.24 .05 -12
plant R 0.74 1.10   .24 .02  12
carry B 0.46 1.10
event 0.22 jump
event 0.46 ball_in
event 0.74 land
sound 0.22 Jump
at 0.00 hips 0 .92 -.03  lean 8    ball 0 2.34 .20   look 0 3.4 4   rhand .36 1.20 .26 fwd  lhand -.36 1.20 .26 fwd
at 0.12 hips 0 .78 -.08  lean 22   rhand .40 1.06 .20 fwd  lhand -.40 1.06 .20 fwd
at 0.22 hips 0 1.02 0    lean 0    rhand .28 1.80 .28 fwd  lhand -.28 1.80 .28 fwd
at 0.46 hips 0 1.03 0    lean -8   ball 0 2.34 .20   lfoot -.20 .14 -.24 30  rfoot .20 .18 -.28 34
at 0.60 lean 2   ball 0 1.86 .34
at 0.74 hips 0 .96 -.02  lean 12   ball 0 1.42 .34
at 0.88 hips 0 .78 -.08  lean 24   ball .02 1.16 .34   look 0 1.6 5
at 1.10 hips 0 .90 -.03  lean 14   ball .08 1.08 .34
