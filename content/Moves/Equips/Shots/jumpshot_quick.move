# no time to lose
use jumpshot
pace 1.2
