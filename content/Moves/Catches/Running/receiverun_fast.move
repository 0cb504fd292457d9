# caught on the run; the legs run on
use receive_chest
pace 1.4
