# shows the pass and goes
use drivein_right
