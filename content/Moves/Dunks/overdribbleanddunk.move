# tosses the ball up ahead of himself on the run, flies after it and dunks it with both hands
use dunk_farBasic
carry B 0.00 0.24
carry B 0.76 0.90
effect 0.90 dunkTwohand
at 0.00 ball .14 1.00 .34
at 0.10 ball .08 1.04 .40
at 0.24 ball 0 1.66 .50
at 0.38 ball 0 2.80 .62
at 0.52 ball 0 3.10 .56
at 0.64 ball 0 2.74 .38
at 0.76 ball 0 2.32 .14
at 0.84 ball 0 2.36 .38
at 0.90 ball 0 2.18 .52
at 0.00 lean 18          hips 0 .90 0
at 0.18 lean 16          hips 0 .84 0
at 0.36 lean 14          hips 0 .84 0     rhand .40 1.44 .36 fwd   lhand -.40 1.44 .36 fwd
at 0.46 lean 0           hips 0 1.02 .02  rhand .34 1.74 .32 fwd   lhand -.34 1.74 .32 fwd
at 0.68 lean -12         hips 0 1.03 0    rhand .22 2.26 .16 fwd   lhand -.22 2.26 .16 fwd
at 0.90 lean 18          hips 0 1.03 0
at 1.00 rhand .17 2.02 .48 flick  lhand -.17 2.02 .48 flick
at 1.30 lean 10          hips 0 .98 -.03  rhand .50 1.45 .16 down  lhand -.50 1.45 .16 down
at 1.46 lean 28          hips 0 .72 -.08  rhand .56 .98 .10 down   lhand -.56 .98 .10 down
at 1.80 lean 8           hips 0 .92 -.02  rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest
