use drivein_right
