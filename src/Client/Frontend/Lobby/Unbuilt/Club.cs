/// <summary>
/// Hands WUIContext the prefab of the first-purchase window.
/// </summary>
[StandIn("the offer for the first purchase")]
public sealed class FirstChargeContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/FirstChargeActivity.prefab", ["ZanraGame_Main/POP"]);
