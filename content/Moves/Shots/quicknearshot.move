use jumpshot_near
pace 1.2
