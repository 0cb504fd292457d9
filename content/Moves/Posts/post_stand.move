# back to the rim, low and wide, the ball bounces far from the defender
length 0.76 loop
twirl
at 0 root 0 0 160
plant L 0 0.76 -.34 .04 -20
plant R 0 0.76 .34 .04  24
bounce R 0.00 0.55
carry  R 0.55 0.76
beat 0.00
at 0.00 hips -.02 .78 -.12 8   lean 26 -4 -6   rhand .50 .76 .36 down   lhand -.56 1.10 .00 guard  look -4 1.6 -1
at 0.26 hips -.02 .80 -.12 8   lean 24 -4 -8   rhand .50 .86 .34 down
at 0.55 hips -.02 .80 -.12 6   lean 22 -4 -8   rhand .50 .96 .30 down   lhand -.58 1.14 -.02 guard
