/// <summary>The regular season: matches against the three of another account.</summary>
public sealed class RegularSeasonContext() : UIContext(
    65, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/RegularSeason.prefab", ["ZanraGame_Main/BP"]);
