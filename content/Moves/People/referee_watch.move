# hands on the hips, nodding to the beat
length 1.13 loop
plant L 0 1.13 -.22 .02 -14
plant R 0 1.13  .22 .00  14
at 0.00 hips  .02 .965 0    lean 3 -2   rhand .33 1.04 .04 in   lhand -.33 1.04 .04 in   look 0 1.7 6   grip 30
at 0.28 hips    0 .940 0    lean 7  0
at 0.56 hips -.02 .965 0    lean 3  2
at 0.85 hips    0 .940 0    lean 7  0
