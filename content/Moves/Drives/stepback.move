# brake on the front foot, hop back and land ready to shoot
length 0.80
at 0.00 root 0 0
at 0.18 root 0 .16
at 0.46 root 0 -.86
at 0.80 root 0 -.96
jump 0.26 0.44
plant R 0.00 0.12   .16 -.16  10
plant L 0.00 0.26  -.14  .28
plant R 0.44 0.80   .16  .04  8
plant L 0.48 0.80  -.16  .08
carry R 0.00 0.10
bounce R 0.10 0.34
carry S 0.34 0.80
event 0.50 cancel
sound 0.06 squeak
sound 0.44 squeak
at 0.00 hips 0 .86 .02   lean 28        rhand .40 .98 .36 down   lhand -.32 1.08 .34 guard
at 0.00 look 0 2.6 5   ball .16 1.04 .34
at 0.16 hips 0 .78 .06   lean 18 4      rhand .38 .76 .40 down   lhand -.36 1.16 .40 guard
at 0.34 hips 0 .96 -.04  lean -8        ball .14 1.04 .34   rhand .30 1.00 .34 in  lhand -.22 1.04 .34 in
at 0.56 hips 0 .78 -.06  lean 18        ball .12 1.10 .34
at 0.80 hips 0 .90 -.02  lean 12        ball .08 1.14 .34
