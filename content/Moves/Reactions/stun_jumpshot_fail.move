# the shot was taken from his hands
use stun
