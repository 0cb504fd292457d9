use block_right
