# whirls round once to the right of the defender, lands on both feet and rises
length 1.80
twirl
at 0.00 root 0 0 0
at 0.10 root .14 .06 -26
at 0.30 root .62 .24 -190
at 0.50 root 1.06 .38 -350
at 0.76 root 1.16 .42 -360
at 1.80 root 1.22 .46 -360
hop 0.10 0.50
jump 0.76 1.34
plant L 0.00 0.10  -.16 .04  0
plant R 0.00 0.10   .16 .00  0
plant L 0.50 0.76  -.15 .02  0
plant R 0.50 0.76   .15 .08  0
plant L 1.34 1.80  -.17 .08  0
plant R 1.34 1.80   .15 .14  0
carry S 0.00 1.04
sound 0.50 squeak
event 0.76 jump
event 1.04 ball_out
event 1.04 nomark_effect
event 1.34 land
at 0.00 hips 0 .84 -.02  lean 20   ball .14 1.02 .34  look 0 1.8 5
at 0.30 hips 0 .94 0     lean 12   ball .10 1.20 .30
at 0.58 hips 0 .76 -.08  lean 24   ball .12 1.02 .34  look 0 2.9 5
at 0.76 hips 0 1.03 0    lean 4    ball .13 1.72 .30
at 0.90 hips 0 1.02 0    lean -3   ball .13 2.00 .20
at 1.04 hips 0 1.02 0    lean 2    ball .12 2.30 .40
at 1.10 rhand .11 2.18 .46 flick   lhand -.12 1.98 .34 in
at 1.34 hips 0 .97 0     lean 5    rhand .11 2.14 .48 flick  lhand -.20 1.66 .36 in
at 1.46 hips 0 .84 -.05  lean 14   rhand .13 2.02 .48 flick  lhand -.28 1.30 .34 in
at 1.80 hips 0 .94 -.02  lean 7    rhand .26 1.30 .40 rest   lhand -.30 1.05 .24 rest
