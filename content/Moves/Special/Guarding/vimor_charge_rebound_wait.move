# coiled like a spring, fists behind him and eyes on the ring, trembling with it
length 0.40 loop
plant L 0 0.40 -.28 .04 -14
plant R 0 0.40  .28 .02  14
at 0.00 grip 70   look 0 3.4 1.6
at 0.00 hips 0 .64 -.16   lean 36   rhand .46 .76 -.20 fist   lhand -.46 .76 -.20 fist
at 0.20 hips 0 .60 -.17   lean 38   rhand .47 .75 -.23 fist   lhand -.47 .75 -.23 fist
