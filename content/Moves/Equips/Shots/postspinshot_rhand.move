# out of the spin
use hookshot
