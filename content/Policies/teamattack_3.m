71 128 64 5
None
Pass_A
Pass_B
Screen_A
Screen_B
