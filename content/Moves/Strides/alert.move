# without the ball and in the game: knees bent, hands ready, rocking from foot to foot
length 2.4 loop
plant L 0 2.4 -.26 .05 -14
plant R 0 2.4 .26 -.02 14
at 0.0 hips  .035 .87 -.07  lean 19 -2 -4  rhand .46 1.12 .32 guard  lhand -.46 1.04 .34 guard
at 0.6 hips  .000 .84 -.08  lean 22  0  0  rhand .47 1.06 .34 guard  lhand -.47 1.05 .34 guard
at 1.2 hips -.035 .87 -.07  lean 19  2  4  rhand .46 1.04 .34 guard  lhand -.46 1.12 .32 guard
at 1.8 hips  .000 .84 -.08  lean 22  0  0  rhand .47 1.05 .34 guard  lhand -.47 1.06 .34 guard
