# breaks the spin to the left off half way, and comes back round to the right
length 0.82
twirl
at 0.00 root 0 0 268
at 0.12 root -.06 .02 262
at 0.42 root .44 -.02 150
at 0.82 root 1.14 .66 14
plant R 0.00 0.24   .22 .08  10 -30
plant L 0.00 0.08  -.24 -.16 -10
plant L 0.24 0.58  -.24 .04  44 -110
plant R 0.54 0.82   .20 .06  30 -30
plant L 0.78 0.82  -.20 .10 -8
carry B 0.00 0.82
event 0.42 cancel
event 0.06 ankleBreakEnabled
event 0.40 ankleBreakDisabled
event 0.2 skillName
sound 0.08 squeak
at 0.00 hips 0 .77 -.02      lean 30 6 6     ball .26 .96 .32   look 0 1.6 5
at 0.14 hips .02 .74 -.04 8  lean 28 8 18    ball .30 1.00 .28
at 0.42 hips 0 .78 -.04 -10  lean 26 -8 -16  ball -.08 1.02 .36
at 0.82 hips 0 .85 -.04      lean 24         ball .10 1.02 .36
