# sharper
use crossover_left
pace 1.12
