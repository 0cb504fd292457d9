# out of a shot that he only showed
use pass_short_left
pace 1.1
