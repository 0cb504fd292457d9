use underbasketdunk
pace 1.06
