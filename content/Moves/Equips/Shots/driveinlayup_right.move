# the end of a drive
use layupshot_rhand
