# folds like a jackknife: both legs straight ahead and apart
use jumpshot
at 0.44 tilt 0 0
at 0.72 tilt -12 0
at 1.04 tilt 0 0
at 0.68 rfoot .52 .86 .60 -10  lfoot -.52 .86 .60 -10
at 0.80 rfoot .52 .88 .60 -10  lfoot -.52 .88 .60 -10
camera 0.02 fadeIn
camera 0.84 fadeOut
