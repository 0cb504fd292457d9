# there was no ball to grab at, so he recovers sooner
use reaction_TurnAroundIn_dribble
pace 1.15
