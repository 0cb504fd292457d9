# over the defender's arms
length 0.80
plant R 0.00 0.80   .14 -.10  10
plant L 0.00 0.12  -.14  .00
plant L 0.32 0.80  -.13  .32
carry B 0.00 0.38
event 0.38 ball_out
at 0.00 hips 0 .95 -.02       lean 6     ball 0 1.30 .34   look 0 1.9 6
at 0.10 ball 0 1.66 .46
at 0.20 hips 0 .97 -.06       lean -14   ball 0 2.05 -.02
at 0.28 lean -12  ball 0 2.04 -.04
at 0.38 hips 0 .92  .12       lean 14    ball 0 2.10 .42
at 0.46 ball 0 1.94 .86
at 0.46 lean 20   rhand .16 1.92 .62 flick  lhand -.16 1.92 .62 flick
at 0.58 rhand .18 1.72 .66 flick  lhand -.18 1.72 .66 flick
at 0.80 hips 0 .95  .08       lean 6     rhand .30 1.02 .28 in  lhand -.30 1.02 .28 in
