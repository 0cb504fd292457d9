# to the right
use post_push
at 0    root 0 0 160
at 0.56 root .40 0 160
