# looking the other way
use pass_chest
at 0.00 look 4 1.6 4
