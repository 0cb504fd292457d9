# out of a shot that he only showed
use pass_short_right
pace 1.1
