# as from the free-throw line: a look, a deep bend, and only the heels leave the floor
length 1.70
plant L 0.00 1.70  -.17 .02 -4
plant R 0.00 1.70   .15 .12  4
carry S 0.00 0.98
event 0.52 cancel
event 0.98 ball_out
event 0.98 nomark_effect
at 0.00 hips 0 .93 -.02  lean 12   ball .08 1.12 .34  look 0 2.9 6
at 0.26 hips 0 .95 -.01  lean 4    ball .08 1.42 .36
at 0.58 hips 0 .70 -.10  lean 22   ball .11 1.08 .34
at 0.82 hips 0 .96 0     lean 2    ball .13 1.86 .26
at 0.98 hips 0 1.02 .01  lean 2    ball .12 2.28 .40
at 1.06 rhand .11 2.18 .46 flick   lhand -.14 1.96 .34 in
at 1.38 hips 0 .99 0     lean 4    rhand .11 2.14 .48 flick  lhand -.28 1.34 .32 in
at 1.70 hips 0 .94 -.02  lean 7    rhand .26 1.40 .42 rest   lhand -.30 1.05 .24 rest
