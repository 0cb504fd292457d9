# up before the shot
use block_forward
pace 1.25
