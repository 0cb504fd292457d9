/// <summary>What a stage gives at the end of a season.</summary>
/// <param name="stage">The stage.</param>
/// <param name="showtype">One of the constants of <see cref="SeasonRewardInfoPanel"/>.</param>
/// <param name="callback">Closes the window.</param>
public sealed class SeasonRewardInfoPanelContext(int stage = 0, int showtype = 0, Action? callback = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/SeasonRewardInfoPanel.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context Example => new SeasonRewardInfoPanelContext(
        20, SeasonRewardInfoPanel.OnOffer, () => KoPOPWINMgr.ClosePOPWIN(new SeasonRewardInfoPanelContext()));

    public readonly int stage = stage;
    public readonly int showtype = showtype;
    public readonly Action? callback = callback;
}
