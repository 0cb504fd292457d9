# everything into the second chance
use dunk_tabdunk
pace 1.08
