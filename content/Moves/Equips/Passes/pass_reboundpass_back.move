# the outlet right after the catch
use pass_back
pace 1.15
