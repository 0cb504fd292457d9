# one arm sweeps wide, and he bows to the stands; then to the other side
length 4.20
plant L 0 4.20 -.16 .04 -10
plant R 0 4.20 .16 .00  12
at 0.00 hips 0 .95 0        lean 4         rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.45 hips 0 .95 0        lean -6        rhand .66 1.56 .22 up    lhand -.36 1.04 .26 in    look 0 2.0 5
at 0.90 hips 0 .94 -.04     lean 8 0 -4    rhand .50 1.16 .44 up    lhand -.24 1.12 .30 in    look 0 1.5 4
at 1.30 hips 0 .92 -.10     lean 46 0 -6   rhand .20 .84 .52 up     lhand -.34 .86 .34 in     look 0 .3 3
at 1.85 hips 0 .92 -.10     lean 44 0 -6   rhand .20 .86 .52 up     lhand -.34 .88 .34 in     look 0 .3 3
at 2.35 hips 0 .95 0        lean 0         rhand .40 1.06 .32 up    lhand -.40 1.06 .32 up    look 0 1.8 5
at 2.75 hips 0 .95 0        lean -8        rhand .74 1.42 .16 up    lhand -.74 1.42 .16 up    look 0 2.2 5
at 3.45 hips 0 .95 0        lean -6        rhand .72 1.38 .18 up    lhand -.72 1.38 .18 up    look 0 2.2 5
at 4.20 hips 0 .95 0        lean 4         rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
