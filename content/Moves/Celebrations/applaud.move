# well done: claps before his chest
length 0.50 loop
plant L 0 0.50 -.18 .04 -12
plant R 0 0.50 .18 -.02 12
at 0.00 grip 5
at 0.00 hips 0 .96 0  lean 5 0 0   rhand .05 1.34 .42 in  lhand -.05 1.34 .42 in  look 0 1.8 5
at 0.25 hips 0 .96 0  lean 4 0 0   rhand .24 1.36 .40 in  lhand -.24 1.30 .40 in  look 0 1.8 5
