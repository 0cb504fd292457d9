# spent: hands on the knees, breathing hard
length 1.50 loop
plant L 0 1.50 -.23 .06 -12
plant R 0 1.50  .23 .04  12
at 0.00 hips 0 .86 -.16  lean 54  rhand .23 .62 .22 down  lhand -.23 .62 .22 down  look -.2 0 1.4
at 0.75 hips 0 .87 -.15  lean 48  rhand .23 .64 .22 down  lhand -.23 .64 .22 down  look .2 .2 1.6
