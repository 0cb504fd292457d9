# has won: both fists in the air, pumping
length 1.00 loop
plant L 0 1.00 -.22 .04 -14
plant R 0 1.00  .22 .00  14
carry R 0 1.00
at 0.00 grip 80
at 0.00 hips 0 .96 .01   lean -8   rhand .44 2.10 .10 fist  lhand -.44 2.10 .10 fist  look 0 2.6 4
at 0.50 hips 0 .89 -.02  lean 2    rhand .52 1.74 .18 fist  lhand -.52 1.74 .18 fist  look 0 2.0 4
