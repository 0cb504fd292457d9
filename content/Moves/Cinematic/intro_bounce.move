# upright and at ease, bouncing the ball
length 0.72 loop
plant L 0 0.72  -.22 .08 -10
plant R 0 0.72   .22 -.04 16
bounce R 0.00 0.52
carry  R 0.52 0.72
at 0.52 hips 0 .94 -.02 6  lean 8 0 -3   rhand .42 1.12 .28 down   lhand -.24 1.03 .07 in  look 0 1.5 5
at 0.00 hips 0 .92 -.02 8  lean 12 3 -2  rhand .41  .92 .32 down   lhand -.24 1.01 .07 in
at 0.24 hips 0 .93 -.02 6  lean 10 1 -3  rhand .41 1.00 .31 down
at 0.42 hips 0 .94 -.02 6  lean 8 0 -4   rhand .42 1.10 .29 down
