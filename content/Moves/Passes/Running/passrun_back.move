# thrown on the run; the legs run on
use pass_back
pace 1.15
