/// <summary>Somebody in the rankings of all time.</summary>
public sealed class RankHeroData
{
    public int uid;
    public string name = "";
    public int level;
    public int coin;
    public int iconid;

    /// <summary>His stage of the ladder.</summary>
    public int stage;
}
