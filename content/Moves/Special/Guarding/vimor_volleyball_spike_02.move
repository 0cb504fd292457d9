# the same for who is early
use vimor_volleyball_spike
pace 0.75
