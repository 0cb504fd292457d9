use rebound_front
