# the same for who is early
use vimor_ex_block_catch
pace 0.8
