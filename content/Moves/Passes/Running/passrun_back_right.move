# thrown on the run; the legs run on
use pass_back_right
pace 1.15
