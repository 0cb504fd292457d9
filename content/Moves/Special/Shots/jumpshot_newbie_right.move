# jumps like a frog, lists to the side, and rows with his arms to stay on his feet
use jumpshot
at 0.42 tilt 0 0
at 0.76 tilt 4 18
at 1.06 tilt 0 0
at 0.66 rfoot .40 .62 -.06 40  lfoot -.40 .56 -.06 40
at 0.82 rfoot .44 .50 -.16 50  lfoot -.38 .64 -.02 40
at 0.80 rhand .11 2.18 .46 flick  lhand -.12 1.98 .34 in
at 1.00 rhand .66 1.90 .24 fwd    lhand -.68 1.46 .26 down
at 1.22 rhand .72 1.14 .10 down   lhand -.70 1.62 .14 down
at 1.50 rhand .34 1.02 .22 rest   lhand -.36 1.06 .20 rest
camera 0.02 fadeIn
camera 0.84 fadeOut
