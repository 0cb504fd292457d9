mirror dribble
