# and back once more: shows the ball high, steps through to the left, and stands
length 0.86
twirl
at 0.00 root 0 0 150
at 0.14 root .06 0 146
at 0.48 root -.40 .16 270
at 0.86 root -.66 .62 360
plant L 0.00 0.32  -.26 .04 -20 50
plant R 0.00 0.12   .26 .00  16
plant R 0.32 0.86   .20 -.02 -60 90
plant L 0.62 0.86  -.20 .10 -14
carry B 0.00 0.86
event 0.08 ankleBreakEnabled
event 0.46 ankleBreakDisabled
sound 0.32 squeak
at 0.00 hips 0 .78 -.04 -10  lean 26 -8 -16  ball -.08 1.02 .36   look 0 1.6 5
at 0.18 hips 0 .88 -.02 -8   lean 6 -4 -10   ball .00 1.56 .36
at 0.48 hips 0 .76 -.02 10   lean 32 8 12    ball .22 .96 .34
at 0.86 hips 0 .90 -.03 6    lean 18 0 -4    ball .14 1.04 .32
