# thrown on the run; the legs run on
use pass_chest
pace 1.15
