use driveinjumpshot_right
pace 1.12
