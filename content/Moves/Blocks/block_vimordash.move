# out of a dash: a long flight with one knee up
use block_forward
at 0.00 root 0 0
at 0.17 root 0 .24
at 0.40 root 0 .74
at 0.77 root 0 1.20
at 1.05 root 0 1.30
at 0.33 rfoot .18 .30 -.46 50  lfoot -.16 .44 .24 16
at 0.55 rfoot .20 .18 -.26 30  lfoot -.18 .26 .18 14
