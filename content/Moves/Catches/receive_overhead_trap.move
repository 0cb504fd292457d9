# drawn in at once
use receive_overhead
