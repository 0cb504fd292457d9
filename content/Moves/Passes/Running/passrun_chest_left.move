# thrown on the run; the legs run on
use pass_left
pace 1.15
