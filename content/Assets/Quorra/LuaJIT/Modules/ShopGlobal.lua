ShopGlobal = {
  LoadAndOpen = StandIn "ShopGlobal.LoadAndOpen",
  GetReward = StandIn "ShopGlobal.GetReward",
}
