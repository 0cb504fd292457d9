/// <summary>The offer for the first purchase of gems.</summary>
public sealed class FirstChargeContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/FirstChargeActivity.prefab", ["ZanraGame_Main/POP"]);
