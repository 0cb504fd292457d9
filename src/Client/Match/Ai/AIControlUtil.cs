namespace Zanra;

/// <summary>What the AI asks about a match.</summary>
public static partial class AIControlUtil
{
    public static bool Is1On1 => ZanraLobby2Game.Instance.gameMode
        is ZanraLobby2Game.GameMode.SINGLE_1ON1 or ZanraLobby2Game.GameMode.MULTI_1ON1;
}
