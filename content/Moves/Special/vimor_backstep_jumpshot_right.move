use backstep_quickjumpshot_right
camera 0.02 fadeIn
camera 0.72 fadeOut
