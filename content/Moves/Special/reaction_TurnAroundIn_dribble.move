# gives way to the turn
use fallback
