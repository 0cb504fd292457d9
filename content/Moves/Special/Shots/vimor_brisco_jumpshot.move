# folds like a jackknife: both legs straight ahead and apart
use jumpshot
at 0.44 tilt 0 0
at 0.72 tilt -12 0
at 1.04 tilt 0 0
at 0.68 rfoot .38 .66 .68 -10  lfoot -.38 .66 .68 -10
at 0.80 rfoot .38 .68 .68 -10  lfoot -.38 .68 .68 -10
