/// <summary>What each control of a match is for.</summary>
public sealed class GuideTipTransformContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/GuideTip.prefab", ["ZanraGame_Main/TOP"]);
