# wins the duel and stands
use fallback
at 0.00 root 0 0
at 0.80 root 0 0
