# one hand, as if it were nothing
use dunk_farBasic
pace 1.05
