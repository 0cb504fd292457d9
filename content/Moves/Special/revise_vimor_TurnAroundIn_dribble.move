use revise_vimor_TurnAroundIn_move
carry  R 0.00 0.10
bounce R 0.10 0.36
carry  R 0.36 0.40
