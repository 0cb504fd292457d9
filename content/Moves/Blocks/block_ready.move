# gathers for the jump and watches the shooter's hands
length 0.80 loop
plant L 0 0.80  -.22 .04 -8
plant R 0 0.80   .22 .00  8
at 0.0 hips 0 .80 -.08  lean 20   rhand .46 1.12 .20 guard  lhand -.48 1.08 .26 guard  look 0 2.4 2
at 0.4 hips 0 .78 -.08  lean 22   rhand .46 1.08 .18 guard  lhand -.48 1.12 .26 guard  look 0 2.4 2
