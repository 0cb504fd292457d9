# so close
use disappointed
pace 1.25
