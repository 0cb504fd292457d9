# out of a shot that he only showed
use pass_back
pace 1.1
