# once more, higher
use block_forward
fit ball_in 3.05
effect 0.30 flash
