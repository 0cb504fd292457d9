# a shuffle of quick steps before the defender, then past him
use drivein_right
pace 0.85
