# runs into a body and holds the ball close
length 0.70
at 0.00 root 0 0
at 0.12 root 0 .06
at 0.70 root 0 -.10
plant L 0.00 0.70 -.24 .06 -10
plant R 0.00 0.70 .24 -.06  18
bounce R 0.16 0.56
carry  R 0.00 0.16
carry  R 0.56 0.70
event 0.50 cancel
at 0.00 hips 0 .84 .02     lean 26        rhand .42 .96 .34 down  lhand -.34 1.20 .40 push  look 0 1.6 4
at 0.14 hips 0 .80 -.08    lean 6 -4 8    rhand .46 .84 .20 down  lhand -.32 1.30 .44 push
at 0.36 hips 0 .80 -.08    lean 16        rhand .44 .88 .26 down
at 0.56 hips 0 .84 -.05    lean 22        rhand .42 1.00 .30 down
at 0.70 hips 0 .85 -.05    lean 22        rhand .42 .98 .32 down  lhand -.34 1.08 .34 guard
