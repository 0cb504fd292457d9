use focus_threepoint
pace 1.15
