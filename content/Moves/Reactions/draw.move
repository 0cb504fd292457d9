use stuck_screen
