# higher, against a dunk
use block_forward
fit ball_in 3.00
