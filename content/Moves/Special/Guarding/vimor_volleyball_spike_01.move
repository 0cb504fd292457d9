# the same for who is late
use vimor_volleyball_spike
pace 1.25
