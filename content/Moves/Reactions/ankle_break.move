# his feet tangle, and down he goes
use falldown_ground
