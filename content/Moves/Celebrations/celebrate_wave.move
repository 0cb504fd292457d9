# waves to the stands with one arm, then with both
length 4.20
plant L 0 4.20 -.20 .04 -12
plant R 0 4.20 .20 .00  12
at 0.00 hips 0 .95 0       lean 4         rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
at 0.40 hips .03 .95 0     lean -4 -4 0   rhand .52 1.90 .20 fwd   lhand -.34 .94 .14 rest   look -.5 2.0 4
at 0.65 hips .03 .94 0     lean -4 -4 0   rhand .28 2.02 .20 fwd   look -.5 2.0 4
at 0.90 hips .03 .95 0     lean -4 -4 0   rhand .54 1.90 .20 fwd
at 1.15 hips .03 .94 0     lean -4 -4 0   rhand .28 2.02 .20 fwd
at 1.45 hips 0 .94 0       lean -4        rhand .50 1.90 .20 fwd   lhand -.50 1.40 .34 fwd   look .5 2.0 4
at 1.80 hips 0 .92 0       lean -6        rhand .56 1.92 .18 fwd   lhand -.32 2.02 .18 fwd   look 0 2.3 4
at 2.10 hips 0 .95 0       lean -6        rhand .32 2.02 .18 fwd   lhand -.56 1.92 .18 fwd
at 2.40 hips 0 .92 0       lean -6        rhand .56 1.92 .18 fwd   lhand -.32 2.02 .18 fwd
at 2.70 hips 0 .95 0       lean -6        rhand .32 2.02 .18 fwd   lhand -.56 1.92 .18 fwd
at 3.00 hips 0 .92 0       lean -6        rhand .56 1.92 .18 fwd   lhand -.32 2.02 .18 fwd   look 0 2.3 4
at 3.50 hips 0 .95 0       lean 0         rhand .50 1.40 .34 fwd   lhand -.50 1.40 .34 fwd   look 0 1.9 4
at 4.20 hips 0 .95 0       lean 4         rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest   look 0 1.7 5
