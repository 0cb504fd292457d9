# one step and done
use layupshot_near
pace 1.12
