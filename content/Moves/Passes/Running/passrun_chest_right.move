# thrown on the run; the legs run on
use pass_right
pace 1.15
