# the defender only has to take it
use Pickup
pace 0.9
