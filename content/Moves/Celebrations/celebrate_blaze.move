# his fingers burn: he shakes them out, and blows on them
length 4.20
plant L 0 4.20 -.20 .05 -14
plant R 0 4.20 .20 .00  14
at 0.00 hips 0 .95 0        lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.35 hips 0 .92 0        lean 8          rhand .40 1.30 .40 down  lhand -.40 1.30 .40 down  look 0 1.1 2
at 0.55 hips 0 .88 -.04     lean 14         rhand .46 1.02 .42 down  lhand -.46 1.02 .42 down  look 0 1.0 2
at 0.75 hips 0 .92 0        lean 8          rhand .40 1.34 .40 down  lhand -.40 1.34 .40 down  look 0 1.1 2
at 0.95 hips 0 .88 -.04     lean 14         rhand .46 1.02 .42 down  lhand -.46 1.02 .42 down
at 1.15 hips 0 .92 0        lean 8          rhand .40 1.34 .40 down  lhand -.40 1.34 .40 down
at 1.35 hips 0 .88 -.04     lean 14         rhand .46 1.02 .42 down  lhand -.46 1.02 .42 down
at 1.75 hips .02 .94 0 6    lean -2 -4 0    rhand .08 1.62 .36 up    lhand -.30 1.04 .10 rest  look .3 1.5 2
at 2.35 hips .02 .94 0 6    lean 6 -4 0     rhand .08 1.60 .40 up    lhand -.30 1.04 .10 rest  look .3 1.5 2
at 2.80 hips 0 .95 0        lean -8         rhand .46 1.96 .22 fwd   lhand -.34 1.04 .10 rest  look 0 2.3 4
at 3.50 hips 0 .95 0        lean -8         rhand .46 1.98 .22 fwd   lhand -.34 1.04 .10 rest  look 0 2.3 4
at 4.20 hips 0 .95 0        lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
