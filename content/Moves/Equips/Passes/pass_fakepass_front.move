# out of a shot that he only showed
use pass_short
pace 1.1
