# turns out of the post to face the rim
length 0.56
at 0.00 root 0 0 0
at 0.40 root .04 .02 150
at 0.56 root .04 .02 180
plant L 0.00 0.56  -.24 .06 -100 180
plant R 0.00 0.10   .28 -.04  14
plant R 0.42 0.56   .24 -.04  14
carry B 0.00 0.56
at 0.00 hips 0 .80 -.06   lean 22       ball .22 .98 .30   look 0 1.7 6
at 0.28 hips 0 .82 -.02   lean 24 4 0   ball .24 .96 .26
at 0.56 hips 0 .88 -.03   lean 18       ball .14 1.06 .32
