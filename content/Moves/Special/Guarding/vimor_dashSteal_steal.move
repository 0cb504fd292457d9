# out of the dart, one great scoop that ends high over the other shoulder
length 0.70
at 0.00 root 0 0
at 0.18 root 0 .24
at 0.70 root 0 .30
plant L 0.00 0.70  -.22 -.14 -12
plant R 0.16 0.70   .22  .30   6
at 0.00 rfoot .16 .16 -.30 36
event 0.16 ball_in
sound 0.16 squeak
# seen only when he keeps the ball, and then it must stay in his hand
carry R 0.15 0.70
at 0.00 hips 0 .76 -.02 12   lean 36 0 16    rhand .64 .90 .04 up     lhand -.40 1.04 .52 guard  look 0 1.1 1.6
at 0.08 hips 0 .74 .02 4     lean 40 0 6     rhand .54 .70 .52 up
at 0.16 hips 0 .74 .08 -14   lean 42 0 -12   rhand .10 .84 .86 up     lhand -.60 1.10 .00 rest
at 0.32 hips 0 .84 .06 -24   lean 16 0 -26   rhand -.26 1.56 .60 up   lhand -.58 1.14 -.16 rest
at 0.50 hips 0 .84 .00 -10   lean 18 0 -8    rhand .14 1.24 .56 in
at 0.70 hips 0 .84 -.04      lean 22         rhand .42 1.04 .34 in    lhand -.44 1.10 .32 guard
