use startled
