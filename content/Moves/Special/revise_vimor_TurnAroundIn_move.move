# dips the shoulder at the defender, to draw him in
length 0.40
at 0.00 root 0 0 0
at 0.40 root -.04 .08 16
plant L 0.00 0.06  -.22 .04 -10
plant L 0.22 0.40  -.20 .18 -10
plant R 0.00 0.40   .24 -.10  14
at 0.00 hips 0 .86 -.04 4   lean 22        rhand .42 1.00 .30 down  lhand -.34 1.08 .34 guard  look 0 1.6 5
at 0.12 rhand .43 .82 .34 down
at 0.40 hips -.04 .74 0 16  lean 34 -8 16  rhand .44 .94 .26 down   lhand -.34 1.10 .50 push
