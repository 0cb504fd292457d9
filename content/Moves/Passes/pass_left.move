mirror pass_right
