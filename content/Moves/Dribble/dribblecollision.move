# harder: one step back
use dribble_stuck
