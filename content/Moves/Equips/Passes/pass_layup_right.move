# in the air on the way to the rim the ball goes down to the right instead of up
length 1.16
at 0.00 root 0 0
at 0.40 root 0 .50
at 0.72 root 0 .80
at 1.16 root 0 .92
jump -0.02 0.62
plant L -0.12 -0.02  -.10 .00
plant R -0.12 -0.02   .10 .00
plant R 0.62 1.16   .18  .10  8
plant L 0.62 1.16  -.18  .00 -8
carry B 0.00 0.26
event 0.26 ball_out
event 0.62 land
at 0.00 hips 0 1.00 0 0     lean 4         ball .12 1.80 .34   look 3 1.6 3
at 0.14 hips 0 1.02 0 10    lean 4 4 8     ball .22 1.70 .34   rfoot .12 .34 .10 10  lfoot -.12 .10 -.20 40
at 0.26 hips 0 1.02 0 20    lean 10 8 20   ball .60 1.50 .34
at 0.36 ball .84 1.44 .40   rhand .70 1.36 .34 push  lhand .42 1.38 .42 push
at 0.62 hips 0 .97 0 6      lean 10        rhand .50 1.30 .26 down  lhand -.36 1.26 .26 down
at 0.78 hips 0 .78 -.06     lean 24        rhand .50 1.02 .16 down  lhand -.50 1.02 .16 down
at 1.16 hips 0 .92 -.02     lean 8         rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest   look 0 1.6 5
