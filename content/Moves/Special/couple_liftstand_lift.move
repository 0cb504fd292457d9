# lifts his partner
use keep_high
