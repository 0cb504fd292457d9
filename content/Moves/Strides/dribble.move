# standing dribble, right hand, low stance
# All dribbles share one beat: the ball leaves the hand at 0 and is back after 72 % of the cycle.
length 0.72 loop
plant L 0 0.72  -.25 .16  -8
plant R 0 0.72   .23 -.12  22
bounce R 0.00 0.52
carry  R 0.52 0.72
beat 0.00
at 0.52 hips 0 .845 -.06 10  lean 24 0 -4   rhand .42 1.02 .30 down   lhand -.34 1.10 .34 guard  look .1 1.6 5
at 0.00 hips 0 .815 -.06 12  lean 28 3 -2   rhand .41  .80 .36 down   lhand -.36 1.08 .36 guard
at 0.24 hips 0 .835 -.06 10  lean 25 1 -4   rhand .41  .90 .34 down
at 0.42 hips 0 .850 -.06 9   lean 23 0 -5   rhand .42 1.00 .31 down
