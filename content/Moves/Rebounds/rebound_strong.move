use power_rebound
