use vimor_TurnAroundIn_move
carry  R 0.00 0.58
bounce R 0.58 0.90
carry  R 0.90 0.96
