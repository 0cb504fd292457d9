# gone before anybody looks up
use jumpshot
pace 1.15
