namespace Zanra;

/// <summary>The markers where the match server sees the players and the ball. Both overlays bring them along.</summary>
internal static class ServerPlaces
{
    /// <summary>Shows or hides them. In single play nobody tells the places, and the markers would stand still.</summary>
    public static void Show(bool isShown)
    {
        if (!GameModeHelper.singlePlay)
        {
            CharacterManager.Instance?.SyncServerPos = isShown;
            Ball.Instance?.SetActives2cSyncBallPos(isShown);
        }
    }
}
