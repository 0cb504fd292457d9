# the back to the rim until the last moment
use turnaroundjump
