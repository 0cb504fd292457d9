# shows the dunk and lays it in
use doubleclutch_right
