# the outlet right after the catch
use pass_left
pace 1.15
