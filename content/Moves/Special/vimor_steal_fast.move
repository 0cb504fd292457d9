use steal
pace 1.3
