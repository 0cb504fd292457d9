# the same for who is early
use vimor_power_block
pace 0.8
