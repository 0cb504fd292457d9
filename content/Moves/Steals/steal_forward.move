# a lunge of a whole step, the swipe at its end
length 0.80
at 0.00 root 0 0
at 0.12 root 0 .10
at 0.30 root 0 .66
at 0.56 root 0 .84
at 0.80 root 0 .86
plant L 0.00 0.16  -.24 -.04 -14
plant R 0.00 0.08   .24  .00  12
plant R 0.28 0.80   .20  .22   6
plant L 0.44 0.80  -.24  .00 -14
carry R 0.29 0.31
event 0.30 ball_in
event 0.04 collision_start
event 0.56 collision_end
sound 0.28 squeak
at 0.00 hips 0 .80 -.10       lean 24        rhand .60 1.05 .30 guard  lhand -.60 1.15 .34 guard  look 0 1.1 1.6
at 0.14 hips 0 .80 -.02 12    lean 30 0 14   rhand .62 .78 .26 up
at 0.30 hips 0 .76 .04 -14    lean 40 0 -12  rhand .14 .86 .84 up      lhand -.56 1.20 -.10 rest
at 0.42 hips 0 .76 .02 -18    lean 36 0 -18  rhand -.26 1.00 .66 in
at 0.80 hips 0 .80 -.08       lean 24        rhand .60 1.05 .30 guard  lhand -.60 1.15 .34 guard
