# side to the rim, the ball goes over the head with one long arm
length 1.40
at 0.00 root 0 0 0
at 0.30 root .06 .20 -60
at 0.46 root .08 .28 -76
at 1.40 root .10 .40 -20
jump 0.46 1.00
plant L 0.00 0.46  -.14 .04  -60 -10
plant R 0.00 0.20   .18 .00  0
plant L 1.00 1.40  -.20 .04 -8
plant R 1.00 1.40   .20 .02 10
carry B 0.00 0.34
carry R 0.34 0.72
event 0.40 cancel
event 0.46 jump
event 0.72 ball_out
event 0.72 nomark_effect
event 1.00 land
at 0.40 rfoot .16 .30 .06 10
at 0.70 rfoot .18 .46 .10 10
at 0.90 rfoot .20 .14 .04 10
at 0.00 hips 0 .90 -.02     lean 16         ball .16 1.04 .32  look 0 2.9 4   rhand .40 1.20 .20 in  lhand -.34 1.30 .36 guard
at 0.26 hips 0 .80 -.02     lean 18 6 0     ball .26 .96 .26
at 0.34 ball .36 1.00 .20
at 0.46 hips 0 1.02 0       lean 2 -4 0     rhand .66 1.30 .04 up    lhand -.36 1.50 .34 guard  look -3 2.9 1
at 0.60 hips 0 1.03 0       lean 0 -8 0     rhand .56 2.04 .02 up    lhand -.46 1.46 .30 guard
at 0.72 hips 0 1.03 0       lean 0 -12 0    rhand .12 2.36 .02 fwd
at 0.84 rhand -.12 2.14 .14 flick
at 1.00 hips 0 .97 0        lean 8          rhand .20 1.70 .34 fwd   lhand -.48 1.20 .16 down  look 0 2.4 3
at 1.14 hips 0 .78 -.06     lean 24         rhand .50 1.04 .20 down  lhand -.50 1.02 .16 down
at 1.40 hips 0 .92 -.02     lean 8          rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
