# a lunge and a quick swipe from below
length 0.66
at 0.00 root 0 0
at 0.24 root 0 .30
at 0.66 root 0 .34
plant L 0.00 0.66  -.24 -.10 -14
plant R 0.00 0.06   .24  .00  12
plant R 0.22 0.66   .20  .42   6
event 0.22 ball_in
at 0.00 hips 0 .80 -.10       lean 24     rhand .60 1.05 .30 guard  lhand -.60 1.15 .34 guard  look 0 1.1 1.6
at 0.12 hips 0 .80 -.05 12    lean 28 0 14   rhand .66  .74 .24 up
at 0.22 hips 0 .76  .10 -14   lean 40 0 -12  rhand .10  .86 .86 up     lhand -.56 1.20 -.10 rest
at 0.32 hips 0 .76  .10 -20   lean 38 0 -20  rhand -.30 1.02 .66 in
at 0.66 hips 0 .80 -.06       lean 24     rhand .60 1.05 .30 guard  lhand -.60 1.15 .34 guard
# seen only when he keeps the ball, and then it must stay in his hand
carry R 0.21 0.66
