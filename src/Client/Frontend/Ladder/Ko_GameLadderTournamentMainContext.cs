/// <summary>The ladder.</summary>
public sealed class Ko_GameLadderTournamentMainContext() : UIContext(
    38,
    "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/Ko_GameLadderTournamentMain.prefab",
    ["ZanraGame_Main/BP"])
{
    /// <summary>
    /// Both names are passed as text, so the compiler will not notice when the script's method is
    /// renamed.
    /// </summary>
    internal override void Visit() => Quorra.Util.CallMethod("GameQualifyCtrl", "GetRankGameUserInfo", 2);
}
