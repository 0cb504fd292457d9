# the same for who is late
use vimor_power_block
pace 1.2
