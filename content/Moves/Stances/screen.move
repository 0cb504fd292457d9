# stands like a wall, arms crossed before the chest
length 1.4 loop
plant L 0 1.4 -.30 .02 -14
plant R 0 1.4 .30 .02  14
at 0.0 hips 0 .88 -.04  lean 8   rhand -.08 1.24 .24 in  lhand .08 1.16 .24 in   look 0 1.6 5
at 0.7 hips 0 .87 -.04  lean 9   rhand -.08 1.23 .24 in  lhand .08 1.15 .24 in   look 0 1.6 5
