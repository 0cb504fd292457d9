/// <summary>The room in which a party gathers.</summary>
public sealed class Ko_GameTeamReadyContext(bool isCustomMode)
    : UIContext(37, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/TeamReady.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>It is a custom room, with seats on both sides.</summary>
    public bool IsCustomMode => isCustomMode;

    /// <summary>What the user has opened his own room for. Another party that he was in meanwhile was for something else.</summary>
    public PublicMatchData.MatchGameMode Purpose { get; set; }
}
