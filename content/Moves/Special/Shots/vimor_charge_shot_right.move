# hops to the right as he sinks to charge
use vimor_charge_shot_shoot
at 0.00 root 0 0
at 0.06 root .04 0
at 0.34 root .92 -.08
at 0.50 root 1.00 -.10
at 1.84 root 1.04 -.10
hop 0.06 0.32
plant L 0.00 0.06  -.20 .04 0
plant R 0.00 0.06   .20 .00 0
plant L 0.32 0.76  -.30 .08 -14
plant R 0.32 0.76   .30 .00  14
plant L 1.42 1.84  -.17 .08  0
plant R 1.42 1.84   .15 .14  0
sound 0.32 squeak
event 0.06 ankleBreakEnabled
event 0.40 ankleBreakDisabled
event 0.74 cancel
event 0.76 jump
event 1.05 ball_out
event 1.05 nomark_effect
event 1.42 land
event 1.60 chargeui_off
camera 0.02 fadeIn
camera 1.15 fadeOut
