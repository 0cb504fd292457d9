# sharper
use driveinfakeback_right
pace 1.15
