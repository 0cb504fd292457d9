# quicker
use stepback
pace 1.2
