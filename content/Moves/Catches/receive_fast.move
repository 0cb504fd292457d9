# from a few metres away: the hands are there already
use receive_chest
pace 1.5
