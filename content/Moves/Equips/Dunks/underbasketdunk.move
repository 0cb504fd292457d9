# from a standstill under the board, up and onto the ring. The game stretches the way in the air to either side, forward
# or back, so it needs a length along both; on the floor it has none, or the feet would slide.
use dunk_twohand
at 0.00 root 0 0
at 0.50 root 0 0
at 0.88 root .20 .20
at 2.20 root .20 .20
plant L 0.00 0.50  -.18 .02 -6
plant R 0.00 0.50   .18 .00 6
plant L 1.84 2.20  -.20 .05 -8
plant R 1.84 2.20   .20 .02 8
