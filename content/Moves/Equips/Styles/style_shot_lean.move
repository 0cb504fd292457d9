# leaning away from a defender who isn't there
use fadeaway
