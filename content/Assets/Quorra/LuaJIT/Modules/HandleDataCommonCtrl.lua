HandleDataCommonCtrl = {
  GetCrestInfo = StandIn "HandleDataCommonCtrl.GetCrestInfo",
  GetCrestDataFromConfigById = StandIn "HandleDataCommonCtrl.GetCrestDataFromConfigById",
}
