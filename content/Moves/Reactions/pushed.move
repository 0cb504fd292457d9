# pushed aside
use fallback
pace 1.15
