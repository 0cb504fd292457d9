[StandIn("the fun modes")]
public sealed class ZanraGameJoyModeContext() : UIContext(
    60, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/ZanraGameJoyMode.prefab", ["ZanraGame_Main/BP"]);

[StandIn("the tips for beginners")]
public sealed class GuideTipTransformContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/GuideTip.prefab", ["ZanraGame_Main/TOP"]);
