use driveinlayup_right
pace 1.08
