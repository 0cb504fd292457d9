# both hands high in the passing lane
length 0.70 loop
plant L 0 0.70 -.30 .05 -16
plant R 0 0.70 .30 .00  16
at 0.00 hips -.02 .82 -.08  lean 20  rhand .52 1.86 .26 fwd  lhand -.56 1.62 .28 fwd
at 0.35 hips  .02 .80 -.08  lean 22  rhand .56 1.62 .28 fwd  lhand -.52 1.86 .26 fwd
