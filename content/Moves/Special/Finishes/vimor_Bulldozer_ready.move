# head down and shoulder first, the ball clamped to his belly
length 1.20
at 0.00 root 0 0
at 0.20 root 0 .40
at 0.48 root 0 1.36
at 0.76 root 0 2.40
at 1.04 root 0 3.40
at 1.20 root 0 3.80
plant R 0.00 0.06   .16  .04
plant L 0.00 0.18  -.16 -.14
plant R 0.28 0.42   .16 -.06
plant L 0.56 0.70  -.16 -.06
plant R 0.84 0.98   .16 -.06
plant L 1.10 1.20  -.16  .06
carry B 0.00 1.20
event 0.55 start_dunk
event 0.30 enable_cancel
sound 0.04 squeak
at 0.18 rfoot .16 .18 .20 0
at 0.56 rfoot .14 .28 -.42 52
at 0.72 rfoot .14 .26 .10 14
at 1.20 rfoot .14 .24 -.34 46
at 0.30 lfoot -.14 .26 -.42 52
at 0.44 lfoot -.14 .26 .10 14
at 0.84 lfoot -.14 .28 -.42 52
at 0.99 lfoot -.14 .24 .10 14
at 0.00 hips 0 .86 0 0      lean 22         ball .14 1.02 .34   look 0 1.5 5
at 0.20 hips 0 .76 .04 18   lean 42 -6 22   ball .24 .86 .40
at 0.48 hips 0 .84 .04 22   lean 40 -8 26   ball .24 .92 .40
at 0.62 hips 0 .78 .04 16   lean 42 -6 22   ball .24 .87 .40
at 0.76 hips 0 .84 .04 22   lean 40 -8 26   ball .24 .92 .40
at 0.92 hips 0 .78 .04 16   lean 40 -6 22   ball .24 .87 .40
at 1.20 hips 0 .86 0 4      lean 24         ball .18 1.02 .34
