# flat and hard
use pass_chest
pace 1.25
