# one hand taps the rebound back up before anybody lands. The game plays only a third of this jump, on top of the
# height at which the rebound hands over; the whole of it is how high the hand counts as reaching.
length 1.10
at 0.00 root 0 0
at 0.30 root 0 .14
at 1.10 root 0 .24
jump 0.00 0.64
fit ball_in 3.40
plant L -0.10 0.00  -.16 .00
plant R -0.10 0.00   .16 .00
plant L 0.64 1.10  -.20 .04 -8
plant R 0.64 1.10   .20 .02 8
carry R 0.28 0.37
event 0.28 ball_in
event 0.37 ball_out
event 0.37 nomark_effect
event 0.64 Reset
event 0.64 land
at 0.00 hips 0 1.02 0    lean 0        rhand .26 1.96 .26 lay   lhand -.30 1.80 .26 fwd  look 0 3.2 1.4
at 0.28 hips 0 1.03 0    lean -6       rhand .18 2.24 .20 lay   lhand -.40 1.50 .26 guard  rfoot .18 .20 -.24 30  lfoot -.18 .16 -.20 30
at 0.37 hips 0 1.03 0    lean -2       rhand .16 2.36 .30 lay
at 0.46 rhand .18 2.20 .40 flick
at 0.64 hips 0 .97 0     lean 8        rhand .44 1.50 .30 down  lhand -.46 1.30 .20 down
at 0.80 hips 0 .78 -.06  lean 24       rhand .50 1.02 .18 down  lhand -.50 1.02 .18 down
at 1.10 hips 0 .92 -.02  lean 8        rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
