# a flick of the wrists to somebody near
use pass_chest
at 0.00 hips 0 .93 -.02   lean 10    ball 0 1.14 .32   look 0 1.5 4
at 0.16 hips 0 .91 -.04   lean 8     ball 0 1.18 .26
at 0.30 hips 0 .91 .06    lean 14    ball 0 1.24 .58
at 0.38 hips 0 .91 .07    lean 14    ball 0 1.26 .80   rhand .17 1.24 .66 push  lhand -.17 1.24 .66 push
at 0.50 rhand .19 1.18 .62 push  lhand -.19 1.18 .62 push
at 0.72 hips 0 .94 .04    lean 8     rhand .30 1.02 .30 in    lhand -.30 1.02 .30 in
