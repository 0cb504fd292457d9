/// <summary>News of the player's place on the ladder.</summary>
public sealed class PopRankWinWContext(string msg = "", string? title = null, int stage = 0) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/RankPopWin.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context Example => new PopRankWinWContext(Localization.Localize("KIT_TOUR_WORDS"), stage: 20);

    public readonly string msg = msg;
    /// <summary>
    /// A title left out, as in Example, becomes empty text, so PopRankWin does not hand its script
    /// a null title.
    /// </summary>
    public readonly string title = title ?? "";
    public readonly int stage = stage;
}
