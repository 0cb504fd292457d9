# rolls around the defender bent deep, the free arm flung out like a wing
use spinmove_right
at 0.00 root 0 0 0
at 0.20 root .00 .22 40
at 0.46 root .34 .52 210
at 0.66 root .76 1.10 335
at 0.86 root .92 1.90 360
at 0.00 lhand -.34 1.08 .34 guard
at 0.20 lhand -.70 1.30 .24 down
at 0.46 lhand -.78 1.56 .10 down
at 0.66 lhand -.68 1.26 .22 down
at 0.86 lhand -.30 1.04 .00 fist
at 0.00 lean 26
at 0.20 lean 30 14 0
at 0.46 lean 28 20 0
at 0.70 lean 30 6 0
at 0.86 lean 26 0 6
event 0.10 ankleBreakEnabled
event 0.50 ankleBreakDisabled
event 0.20 freezeEnabled
event 0.50 freezeDisabled
event 0.14 startled
