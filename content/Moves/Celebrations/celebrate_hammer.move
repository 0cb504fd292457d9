# one fist is the anvil, the other the hammer: three blows, and he shows what he has made
length 4.20
plant L 0 4.20 -.26 .06 -14
plant R 0 4.20 .26 .00  14
at 0.00 hips 0 .95 0     lean 4       rhand .33 .90 .10 rest    lhand -.33 .90 .10 rest   look 0 1.7 5   grip 20
at 0.35 hips 0 .92 0     lean -2      rhand .42 1.62 .26 fist   lhand -.14 1.06 .44 fist  look 0 1.2 2   grip 80
at 0.60 hips 0 .84 -.06  lean 22      rhand .10 1.18 .46 fist   lhand -.12 .98 .46 fist   look 0 .9 2
at 0.95 hips 0 .92 0     lean -2      rhand .42 1.64 .26 fist   lhand -.14 1.06 .44 fist  look 0 1.2 2
at 1.20 hips 0 .84 -.06  lean 22      rhand .10 1.18 .46 fist   lhand -.12 .98 .46 fist   look 0 .9 2
at 1.55 hips 0 .93 0     lean -6      rhand .42 1.74 .22 fist   lhand -.14 1.06 .44 fist  look 0 1.2 2
at 1.82 hips 0 .80 -.08  lean 28      rhand .10 1.14 .46 fist   lhand -.12 .94 .46 fist   look 0 .9 2
at 2.20 hips 0 .84 -.06  lean 20      rhand .16 1.18 .46 fist   lhand -.16 1.02 .46 fist  look 0 .9 2
at 2.75 hips 0 .95 0     lean -8      rhand .34 1.96 .22 fist   lhand -.34 1.10 .26 fist  look 0 2.3 4
at 3.45 hips 0 .94 0     lean -6      rhand .34 1.94 .22 fist   lhand -.34 1.08 .26 fist  look 0 2.3 4
at 4.20 hips 0 .95 0     lean 4       rhand .33 .90 .10 rest    lhand -.33 .90 .10 rest   look 0 1.7 5   grip 15
