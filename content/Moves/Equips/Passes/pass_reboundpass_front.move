# the outlet right after the catch
use pass_overhead
pace 1.15
