/// <summary>How often somebody has played and won in one mode.</summary>
public sealed class MatchGameData
{
    public int mode;
    public int total;
    public int win;

    /// <summary>The modes by which the back end counts matches.</summary>
    public enum GameMode
    {
        BATTLE_1V1 = 1,

        /// <summary>Each of two people leads a team.</summary>
        BATTLE_3V3_WITH_AI = 2,
        BATTLE_3V3 = 3,
        BATTLE_2V2 = 5,
        BATTLE_RANK = 6,
        BATTLE_COMPUTER = 10,

        /// <summary>All between people together. The back end counts none by this.</summary>
        BATTLE_MULTI = 999,
    }
}
