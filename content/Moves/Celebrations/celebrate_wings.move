# arms wide, and he glides: into one curve, into the other
length 4.20
plant L 0 4.20 -.22 .04 -12
plant R 0 4.20 .22 .00  12
at 0.00 hips 0 .95 0         lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest    look 0 1.7 5
at 0.45 hips 0 .90 0         lean 14         rhand .72 1.40 .08 down  lhand -.72 1.40 .08 down   look 0 1.7 4
at 1.00 hips .08 .88 0 -12   lean 14 -14 -8  rhand .70 1.66 .08 down  lhand -.68 1.12 .08 down   look -1.5 1.5 4
at 1.45 hips .08 .88 0 -12   lean 14 -14 -8  rhand .70 1.64 .08 down  lhand -.68 1.10 .08 down   look -1.5 1.5 4
at 2.10 hips -.08 .88 0 12   lean 14 14 8    rhand .68 1.12 .08 down  lhand -.70 1.66 .08 down   look 1.5 1.5 4
at 2.55 hips -.08 .88 0 12   lean 14 14 8    rhand .68 1.10 .08 down  lhand -.70 1.64 .08 down   look 1.5 1.5 4
at 3.10 hips 0 .93 0         lean 0          rhand .74 1.44 .08 down  lhand -.74 1.44 .08 down   look 0 2.0 4
at 3.55 hips 0 .95 0         lean -4         rhand .62 1.30 .16 down  lhand -.62 1.30 .16 down   look 0 2.0 4
at 4.20 hips 0 .95 0         lean 4          rhand .33 .90 .10 rest   lhand -.33 .90 .10 rest    look 0 1.7 5
