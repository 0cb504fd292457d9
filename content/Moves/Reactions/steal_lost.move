# looks where the ball went
use stun
