use couple_run
