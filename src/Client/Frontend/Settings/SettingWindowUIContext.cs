/// <summary>The screen with the settings.</summary>
public sealed class SettingWindowUIContext()
    : UIContext(65, "assets/zanralobby/res/prefab/popwin/popwini/SettingWindowUI.prefab", ["ZanraGame_Main/BP"]);
