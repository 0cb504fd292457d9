# a snatch at a ball that still rolls
use Pickup
pace 1.25
