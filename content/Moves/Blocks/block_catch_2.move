use block_catch
