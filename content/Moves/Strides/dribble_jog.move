use jog
bounce R 0.00 0.53
carry  R 0.53 0.74
beat 0.00
at 0.00 rhand .39  .80 .36 down   lhand -.30 1.02 -.12 fist
at 0.26 rhand .39  .96 .36 down
at 0.37 lhand -.22 1.16 .32 fist
at 0.53 rhand .39 1.05 .32 down
