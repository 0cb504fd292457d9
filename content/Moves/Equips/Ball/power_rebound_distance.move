use rebound_front
fit ball_in 2.95
