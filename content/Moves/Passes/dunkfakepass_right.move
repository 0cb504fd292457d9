# out of a dunk that he only showed
use pass_layup_right
pace 1.05
