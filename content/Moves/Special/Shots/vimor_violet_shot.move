# a dancer's leap, one leg far ahead and one far behind, the free arm swept out
use jumpshot
at 0.68 rfoot .56 .66 .54 30  lfoot -.58 .62 -.52 70
at 0.82 rfoot .56 .66 .54 30  lfoot -.58 .62 -.52 70
at 0.80 lhand -.20 1.98 .34 in
at 1.04 lhand -.82 1.66 .10 down
at 1.20 lhand -.78 1.40 -.10 down
at 1.50 lhand -.32 1.02 .16 rest
camera 0.02 fadeIn
camera 0.84 fadeOut
