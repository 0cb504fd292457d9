# winds the ball back to his hip, and fires it out of a deep lunge
length 0.90
plant R 0.00 0.90   .18 -.16  24
plant L 0.00 0.16  -.14  .00
plant L 0.38 0.90  -.14  .56
carry B 0.00 0.42
event 0.42 ball_out
at 0.00 hips 0 .93 -.02 0    lean 10        ball 0 1.18 .32   look 0 1.5 6
at 0.22 hips .04 .80 -.10 34 lean 12 6 34   ball .42 1.02 .02
at 0.33 ball .22 1.14 .42
at 0.42 hips 0 .76 .24 0     lean 24        ball 0 1.20 .80
at 0.50 ball 0 1.24 1.06
at 0.50 hips 0 .74 .28 0     lean 28        rhand .15 1.18 .90 push  lhand -.15 1.18 .90 push
at 0.68 rhand .19 1.16 .86 push  lhand -.19 1.16 .86 push
at 0.90 hips 0 .88 .16 0     lean 10        rhand .30 1.00 .38 in    lhand -.30 1.00 .38 in
