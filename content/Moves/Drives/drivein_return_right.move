# turns the drive back
use crossover_back
