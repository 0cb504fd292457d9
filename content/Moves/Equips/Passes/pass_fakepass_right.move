# up as for the shot, and the ball goes out to the right
use pass_layup_right
at 0.00 root 0 0
at 1.16 root 0 .10
