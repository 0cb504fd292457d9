# the same catch for who is late
use block_catch
pace 1.25
