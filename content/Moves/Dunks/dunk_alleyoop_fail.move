# jumps for the pass and misses it
use rebound_fail
