# higher and wider than anybody
use rebound
fit ball_in 2.95
