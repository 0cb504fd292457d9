use focus_threepoint
camera 0.02 fadeIn
camera 0.90 fadeOut
