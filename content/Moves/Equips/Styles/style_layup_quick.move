# up before the big ones have turned
use layupshot
pace 1.12
