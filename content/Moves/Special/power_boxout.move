# sinks, gathers both forearms and throws them out with a stamp
length 0.80
event 0.15 skillName
at 0.00 root 0 0
at 0.10 root 0 .02
at 0.26 root 0 .22
at 0.80 root 0 .26
plant L 0.00 0.80  -.30 -.10 -18
plant R 0.00 0.06   .26  .00  16
plant R 0.24 0.80   .34  .20  14
at 0.00 hips 0 .84 -.06   lean 18   rhand .30 1.16 .34 fist  lhand -.30 1.16 .34 fist   look 0 1.6 4
at 0.10 hips 0 .72 -.12   lean 28   rhand .16 1.02 .40 fist  lhand -.16 1.02 .40 fist
at 0.26 hips 0 .80 .06    lean 14   rhand .46 1.30 .56 push  lhand -.46 1.30 .56 push
at 0.44 hips 0 .80 .04    lean 6    rhand .68 1.28 .22 push  lhand -.68 1.28 .22 push
at 0.80 hips 0 .90 -.02   lean 10   rhand .38 1.00 .20 rest  lhand -.38 1.00 .20 rest
