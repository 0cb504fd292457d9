use spinmove_left
event 0.20 input_available
event 0.60 input_unavailable
