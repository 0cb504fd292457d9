# the same for who is late
use vimor_ex_block_catch
pace 1.2
