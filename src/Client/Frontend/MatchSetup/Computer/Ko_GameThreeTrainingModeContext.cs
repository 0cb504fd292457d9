/// <summary>The choice of players for a match against the computer.</summary>
public sealed class Ko_GameThreeTrainingModeContext()
    : UIContext(
        24, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameTrainingMode.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>Who plays; none until it has been drawn.</summary>
    internal LineUp? LineUp { get; set; }

    internal override void Visit() => SinglePlay.SetUp(ZanraLobby2Game.GameMode.SINGLE_3ON3);
}
