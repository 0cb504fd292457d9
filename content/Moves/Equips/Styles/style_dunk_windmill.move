# the long way round
use dunk_windmill
pace 1.06
