# gathers it all low down between his knees, and lets it out with his arms and his head thrown back
length 4.20
plant L 0 4.20 -.30 .06 -20
plant R 0 4.20 .30 .00  20
at 0.00 hips 0 .93 0      lean 4        rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5   grip 20
at 0.50 hips 0 .74 -.10   lean 44       rhand .16 .84 .44 fist   lhand -.16 .84 .44 fist   look 0 .4 2    grip 80
at 1.00 hips 0 .70 -.10   lean 48       rhand .16 .78 .42 fist   lhand -.16 .78 .42 fist   look 0 .3 2
at 1.40 hips 0 .90 .04    lean -18      rhand .62 1.40 -.06 fist lhand -.62 1.40 -.06 fist look 0 3.4 3
at 2.30 hips 0 .88 .05    lean -22      rhand .64 1.46 -.08 fist lhand -.64 1.46 -.08 fist look 0 3.6 3
at 2.70 hips 0 .80 -.04   lean 20       rhand .50 1.30 .34 fist  lhand -.50 1.30 .34 fist  look 0 1.6 4
at 3.50 hips 0 .82 -.04   lean 18       rhand .50 1.28 .34 fist  lhand -.50 1.28 .34 fist  look 0 1.6 4
at 4.20 hips 0 .93 0      lean 4        rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5   grip 15
