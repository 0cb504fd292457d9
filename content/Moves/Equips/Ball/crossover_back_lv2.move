# sharper
use crossover_back
pace 1.15
