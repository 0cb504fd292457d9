use layupshot_big_rhand
at 0.00 root 0 0
at 0.22 root 0 .28
at 0.54 root 0 .62
at 0.84 root 0 .86
at 1.24 root 0 1.08
at 1.62 root 0 1.14
