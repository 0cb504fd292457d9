# reels from a bump; the legs come from the state of the same name, at the pace at which he gives way
length 0.45
plant L 0 0.45 -.24 .10 -10
plant R 0 0.45 .24 -.10  18
at 0.00 hips 0 .86 -.02  lean 12       rhand .42 1.16 .32 guard  lhand -.42 1.16 .32 guard  look 0 1.6 4
at 0.14 hips 0 .86 .02   lean -10 3 6  rhand .58 1.36 .30 fwd    lhand -.58 1.30 .30 fwd
at 0.45 hips 0 .84 -.06  lean 16       rhand .48 1.10 .32 guard  lhand -.48 1.12 .32 guard
