# 2.2 m/s to the right: the right foot reaches out, the left one follows; they never cross
length 0.52 loop
at 0    root 0 0
at 0.52 root 1.144 0
plant L 0.00 0.24  -.35 .00
plant R 0.26 0.50   .35 .00
at 0.38 lfoot -.36 .09 .00 14
at 0.12 rfoot  .36 .09 .00 6
at 0.00 hips 0 .89 -.05       lean 14 3
at 0.13 hips -.02 .86 -.05    lean 15 6
at 0.26 hips 0 .87 -.05       lean 14 2
at 0.39 hips .02 .86 -.05     lean 15 0
at 0.00 rhand .46 1.02 .22 fist   lhand -.44 1.06 .20 fist
at 0.26 rhand .52 1.08 .18 fist   lhand -.40 1.00 .24 fist
