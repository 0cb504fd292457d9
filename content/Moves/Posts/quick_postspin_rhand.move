# around the defender with the back on him
use spinmove_right
