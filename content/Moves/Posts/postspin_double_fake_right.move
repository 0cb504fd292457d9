# shows the spin with the shoulder and stays
length 0.66
at 0.00 root 0 0 0
at 0.24 root .04 .02 34
at 0.66 root 0 0 0
plant L 0 0.66 -.30 .08 -16
plant R 0 0.66 .30 .02  18
carry B 0.00 0.66
event 0.44 cancel
event 0.08 ankleBreakEnabled
event 0.30 ankleBreakDisabled
at 0.00 hips 0 .80 -.06      lean 20        ball .20 1.02 .28   look -2 1.5 3
at 0.24 hips .06 .78 -.04 20 lean 24 8 26   ball .34 .98 .20    look 3 1.5 2
at 0.66 hips 0 .82 -.06      lean 18        ball .16 1.04 .30   look 0 1.6 5
