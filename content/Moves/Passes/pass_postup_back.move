# out of the post to the one behind
use pass_back
