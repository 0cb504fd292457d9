# one breath longer, eyes on the rim
use jumpshot
pace 0.92
