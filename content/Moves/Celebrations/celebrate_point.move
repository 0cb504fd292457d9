# one finger to the sky, then to whoever passed; then he wants more noise
length 4.20
plant L 0 4.20 -.18 .04 -10
plant R 0 4.20 .18 .00  14
at 0.00 hips 0 .95 0        lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.30 hips 0 .95 0 -6     lean -8         rhand .30 2.12 .12 fwd   lhand -.36 .96 .14 rest   look 0 3.2 3
at 0.80 hips 0 .94 0 -4     lean -8         rhand .30 2.10 .14 fwd
at 1.10 hips 0 .92 0 10     lean 10 0 10    rhand .30 1.50 .64 push  look 1 1.6 4
at 1.40 hips 0 .92 0 10     lean 10 0 10    rhand .30 1.48 .64 push  look 1 1.6 4
at 1.80 hips 0 .95 0        lean 4          rhand .33 .92 .12 rest   lhand -.33 .92 .12 rest   look 0 1.7 5
at 2.18 hips 0 .90 0     lean 8      rhand .42 1.12 .38 up    lhand -.42 1.12 .38 up    look 0 1.8 4
at 2.57 hips 0 .96 0     lean -8     rhand .46 1.86 .30 up    lhand -.46 1.86 .30 up    look 0 2.3 4
at 2.95 hips 0 .90 0     lean 8      rhand .42 1.12 .38 up    lhand -.42 1.12 .38 up    look 0 1.8 4
at 3.34 hips 0 .96 0     lean -10    rhand .46 1.86 .30 up    lhand -.46 1.86 .30 up    look 0 2.3 4
at 3.72 hips 0 .94 0     lean -4     rhand .44 1.40 .36 up    lhand -.44 1.40 .36 up    look 0 2.3 4
at 4.20 hips 0 .95 0     lean 4      rhand .33 .92 .12 rest   lhand -.33 .92 .12 rest   look 0 1.7 5
