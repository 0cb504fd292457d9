# breaks the drive off and pulls back
use crossover_back
