# on the run, one hand down
use Pickup
