# sharper
use crossover_right
pace 1.12
