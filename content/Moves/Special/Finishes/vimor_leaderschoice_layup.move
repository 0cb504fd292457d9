# the scoop with the other hand, lying far to the side
mirror vimor_aceselection_layup
at 0.46 tilt 0 0
at 0.70 tilt -14 -26
at 0.94 tilt 0 -4
at 1.20 tilt 0 0
