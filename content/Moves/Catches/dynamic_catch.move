# head first through everybody, and a long slide
use divingcatch
at 0.00 root 0 0
at 0.20 root 0 .40
at 0.50 root 0 1.70
at 0.80 root 0 2.50
at 1.10 root 0 2.66
at 1.50 root 0 2.72
pace 1.15
