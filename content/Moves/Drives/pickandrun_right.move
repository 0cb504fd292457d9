# off the shoulder of the screen
use drivein_right
