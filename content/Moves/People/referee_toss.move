# offers the ball on his palm, looks at both jumpers, and lets go at 3.00: that is when the match throws it up
length 3.50
plant L 0 3.50 -.18 -.10 -14
plant R 0 3.50  .16  .22   8
carry R 0 3.10
at 0.00 hips 0 .95 .02 -8   lean 6 0 -6    rhand .12 1.24 .46 up   lhand -.34 .92 .08 rest   look 0 1.6 3   grip 15
at 0.70 look -2 1.7 2
at 1.40 look  2 1.7 2
at 2.00 hips 0 .94 .03 -8   lean 8 0 -6    rhand .10 1.26 .50 up   lhand -.44 1.30 .26 guard look 0 1.4 2
at 2.70 hips 0 .82 .00 -10  lean 20 0 -8   rhand .08  .96 .48 up   lhand -.48 1.10 .20 guard
at 3.00 hips 0 .98 .08 -14  lean 4 0 -12   rhand .01 1.64 .58 up   look 0 2.8 1.4
at 3.20 hips 0 .99 .06 -12  lean -6 0 -10  rhand .08 2.06 .40 up   lhand -.42 1.00 .06 rest  look 0 3.6 1.2
at 3.50 hips 0 .94 .00 -4   lean 2         rhand .34 1.56 .36 fwd  lhand -.36 .94 .10 rest   look 0 3.0 1.6
