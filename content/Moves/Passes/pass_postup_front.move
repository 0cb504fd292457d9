# out of the post, facing the play
use pass_overhead
at 0.00 look 0 1.7 4
