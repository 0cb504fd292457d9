# points the way to the basket
length 1.60
plant L 0 1.60 -.18 .02 -12
plant R 0 1.60  .18 .00  12
at 0.00 grip 80
at 0.00 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
at 0.35 hips 0 .88 0 -14    lean 12 0 -12  rhand .24 1.50 .60 fist   lhand -.36 1.00 .06 fist
at 0.65 hips 0 .92 0 -6     lean 4 0 -4    rhand .28 1.26 .36 fist   lhand -.36 1.00 .06 fist
at 0.95 hips 0 .88 0 -14    lean 12 0 -12  rhand .24 1.50 .60 fist   lhand -.36 1.00 .06 fist
at 1.60 hips 0 .96 0        lean 3         rhand .28 1.26 .36 fist   lhand -.28 1.26 .36 fist   look 0 1.75 6
