# measures the dribble
use defend
length 0.30
