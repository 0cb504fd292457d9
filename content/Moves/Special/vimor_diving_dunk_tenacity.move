# out of the dive he rolls away from the block, and throws with his legs still trailing
use tenacity
event 0.42 ball_out
event 0.42 nomark_effect
event 0.66 land
event 0.06 flash
at 0.00 root 0 0
at 0.66 root .50 -.24
at 1.20 root .60 -.30
at -0.01 lfoot -.18 .40 -.44 44  rfoot .18 .34 -.40 44
at 0.24 lfoot -.38 .38 -.24 34   rfoot -.02 .30 -.30 34
at 0.50 lfoot -.22 .12 -.04 28   rfoot .16 .12 -.02 28
