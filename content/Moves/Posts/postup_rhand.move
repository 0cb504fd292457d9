# back to the rim, low and wide, the ball bounces far from the defender
length 0.84 loop
plant L 0 0.84 -.34 .10 -20
plant R 0 0.84 .34 .04  26
carry R 0.60 0.84
bounce R 0.00 0.60
beat 0.00
at 0.00 hips -.04 .76 -.12 14   lean 24 4 6    rhand .56 .72 .34 down   lhand -.52 1.06 -.12 back  look -2 1.5 -3
at 0.28 hips -.03 .78 -.12 14   lean 22 3 6    rhand .56 .82 .32 down
at 0.60 hips -.02 .79 -.12 12   lean 20 2 5    rhand .54 .92 .28 down   lhand -.54 1.02 -.10 back
