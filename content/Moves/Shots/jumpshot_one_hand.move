# one hand, on the way past
use jumpshot_near
