# hands on the head, a turn away, then the shoulders drop
length 2.30
plant L 0 2.30  -.17 .04 -12
plant R 0 2.30   .17 -.04 14
at 0.00 hips 0 .96 0     lean 4      rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.75 6
at 0.35 hips 0 .95 -.02  lean -10    rhand .17 1.86 -.04 head  lhand -.17 1.86 -.04 head   look 0 3.0 3
at 0.90 hips .02 .94 -.02 14  lean -4 2 8   rhand .17 1.84 .00 head  lhand -.17 1.84 .00 head   look 2 1.4 3
at 1.30 hips 0 .92 0     lean 22     rhand .30 1.10 .22 rest  lhand -.30 1.10 .22 rest   look .3 .4 1.6
at 1.65 hips 0 .90 0     lean 30     rhand .26 .80 .26 rest   lhand -.26 .80 .26 rest    look -.4 .3 1.6
at 2.30 hips 0 .95 0     lean 8      rhand .33 .88 .10 rest   lhand -.33 .88 .10 rest    look 0 1.5 5
at 0.17 rhand .44 1.36 .26 in   lhand -.44 1.36 .26 in
at 1.12 rhand .42 1.46 .28 in   lhand -.42 1.46 .28 in
