# grabs at a ball that is gone, and stares at his empty hands
length 1.00
plant L 0.00 0.08  -.22 .04 -10
plant L 0.26 1.00  -.24 .30 -8
plant R 0.00 1.00   .22 -.06 16
carry R 0.00 1.00
at 0.00 hips 0 .85 0       lean 22        rhand .42 .98 .34 down   lhand -.36 1.08 .34 guard  look 0 1.2 2
at 0.24 hips 0 .76 .06     lean 44        rhand .16 .84 .70 in     lhand -.16 .84 .70 in      look 0 .8 1.6
at 0.52 hips 0 .86 .04     lean 20        rhand .26 1.10 .48 up    lhand -.26 1.10 .48 up     look 0 .9 .8
at 0.74 hips 0 .90 .04     lean 8         rhand .50 1.18 .34 up    lhand -.50 1.18 .34 up     look 0 1.5 3
at 1.00 hips 0 .90 .02     lean 14        rhand .38 1.00 .26 in    lhand -.38 1.00 .26 in     look 0 1.5 5
