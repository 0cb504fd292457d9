# 3 m/s
length 0.74 loop
at 0    root 0 0
at 0.74 root 0 2.22
plant L 0.00 0.25  -.09 -.09
plant R 0.37 0.62   .09 -.09
at 0.36 lfoot -.09 .27 -.42 58
at 0.52 lfoot -.09 .22  .02 18
at 0.66 lfoot -.09 .13  .32 -12
at 0.73 rfoot  .09 .27 -.42 58
at 0.15 rfoot  .09 .22  .02 18
at 0.29 rfoot  .09 .13  .32 -12
at 0.00 hips 0 .935 0  9     lean 13 0  7
at 0.11 hips 0 .905 0
at 0.30 hips 0 .970 0
at 0.37 hips 0 .935 0 -9     lean 13 0 -7
at 0.48 hips 0 .905 0
at 0.67 hips 0 .970 0
at 0.00 grip 65
at 0.00 rhand .17 1.16  .30 fist   lhand -.29 1.00 -.20 fist
at 0.37 rhand .29 1.00 -.20 fist   lhand -.17 1.16  .30 fist
