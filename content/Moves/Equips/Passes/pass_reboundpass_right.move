# the outlet right after the catch
use pass_right
pace 1.15
