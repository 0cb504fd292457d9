# the back roll
use spinmove_right
effect 0.04 fx_ghost_on
effect 0.76 fx_ghost_off
