namespace Zanra;

/// <summary>The markers where the match server sees the players and the ball. Both overlays bring them along.</summary>
internal static class ServerPlaces
{
    private static CharacterManager? s_asked;

    /// <summary>Shows or hides them. In single play nobody tells the places, and the markers would stand still.</summary>
    public static void Show(bool isShown)
    {
        if (GameModeHelper.singlePlay || CharacterManager.Instance is not { } players)
        {
            return;
        }

        // A match begins as if the places had been asked for, and then the switch would do nothing.
        if (s_asked != players)
        {
            s_asked = players;
            players.SyncServerPos = false;
        }

        players.SyncServerPos = isShown;
        Ball.Instance?.SetActives2cSyncBallPos(isShown);
    }
}
