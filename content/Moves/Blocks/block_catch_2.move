# the same catch for who is early
use block_catch
pace 0.8
