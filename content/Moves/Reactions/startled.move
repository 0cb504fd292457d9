# jumps at a feint
use stun
pace 1.6
