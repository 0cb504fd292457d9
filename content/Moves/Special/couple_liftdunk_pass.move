# from up on his partner down into his hands
use pass_reboundpass_front
