# one hand from behind the ear, the whole length of the court
length 0.96
plant R 0.00 0.96   .16 -.16  34
plant L 0.00 0.16  -.16  .02
plant L 0.40 0.96  -.12  .50 -4
carry B 0.00 0.20
carry R 0.20 0.46
event 0.46 ball_out
at 0.00 hips 0 .93 -.02 0     lean 8          ball .10 1.30 .30   look 0 1.9 8   rhand .34 1.50 .20 fwd   lhand -.30 1.30 .34 in
at 0.20 hips 0 .90 -.10 24    lean -6 4 24    ball .26 1.62 .10   rhand .36 1.70 -.02 fwd  lhand -.24 1.60 .44 guard
at 0.32 hips 0 .90 -.08 20    lean -10 4 22   rhand .42 1.76 -.20 fwd   lhand -.30 1.60 .52 guard
at 0.46 hips 0 .88 .16 -14    lean 18 -4 -18  rhand .22 2.04 .44 fwd    lhand -.44 1.16 .20 rest
at 0.58 hips 0 .86 .20 -22    lean 30 -6 -24  rhand -.04 1.56 .78 flick
at 0.72 rhand -.10 1.20 .66 flick  lhand -.46 1.06 .04 rest
at 0.96 hips 0 .93 .14 0      lean 10         rhand .30 1.00 .36 in   lhand -.32 1.00 .26 in
