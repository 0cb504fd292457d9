use driveinthreepointjumpshot
pace 1.12
