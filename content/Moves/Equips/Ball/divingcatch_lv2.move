# farther and faster
use divingcatch
pace 1.12
