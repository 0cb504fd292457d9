use dunkfakepass_right
at 0.00 ball .08 1.84 .30   look 0 2.0 3
at 0.14 ball .10 1.98 .10
at 0.26 ball .08 2.10 -.10  look .5 2.2 -2
at 0.36 ball .08 2.10 -.40  rhand .16 2.00 -.06 back  lhand -.08 1.96 -.02 back
at 0.48 rhand .40 1.80 .20 fwd  lhand -.40 1.76 .20 fwd
at 0.62 rhand .50 1.30 .26 down  lhand -.50 1.26 .26 down
at 0.78 rhand .50 1.02 .16 down  lhand -.50 1.02 .16 down
at 1.16 rhand .34 .92 .12 rest   lhand -.34 .92 .12 rest   look 0 1.6 5
