InventoryGlobal = { LoadAndOpen = StandIn "InventoryGlobal.LoadAndOpen" }
