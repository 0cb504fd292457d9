using static ZanraLobby2Game;
using Row = GameResultHeroSlot.GameResultHeroSlotData;

/// <summary>A replay that the player has kept. It is stored under these names, in this order.</summary>
public sealed class Ko_GameReplayData
{
    public int replayID;
    public string? userName;
    public int userIcon;
    public int repalytype;

    /// <summary>0 for a win, 1 for a draw, 2 for a defeat.</summary>
    public int win;

    /// <summary>The points of the user's team.</summary>
    public int mainScore;
    public int unMainScore;

    /// <summary>When it was kept, in ticks of local time.</summary>
    public long dt;
    public string? replayPath;
    public GameMode relayMode;
    public bool IsRank;

    /// <summary>The model that the user played.</summary>
    public int CharID;
    public string? networkKey;
    public List<Row> Herolist = [];

    public Ko_GameReplayData()
    {
    }

    public Ko_GameReplayData(
        int replayID, string? userName, int userIcon, int repalytype, int win, int mainScore, int unMainScore, long dt,
        string? replayPath, int CharID, string? networkKey, GameMode relayMode)
    {
        (this.replayID, this.userName, this.userIcon, this.repalytype) = (replayID, userName, userIcon, repalytype);
        (this.win, this.mainScore, this.unMainScore, this.dt) = (win, mainScore, unMainScore, dt);
        (this.replayPath, this.CharID, this.networkKey, this.relayMode) = (replayPath, CharID, networkKey, relayMode);
    }

    /// <summary>The id of the replay at a path, which is the same in every run.</summary>
    public static int IdOf(string path) => path.Aggregate(0, (hash, letter) => unchecked((hash * 31) + letter));
}
