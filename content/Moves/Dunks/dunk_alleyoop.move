# catches the pass above the rim
use dunk_tabdunk
length 1.60
event 0.24 ball_in
event 0.50 cancel
event 0.60 rim_out
effect 0.60 dunkTwohand
event 0.60 ball_out
event 0.98 Reset
event 0.98 land
