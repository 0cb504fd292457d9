/// <summary>A line of the ranking by wins.</summary>
public sealed class WinRankInfo
{
    public int rank;
    public int uid;

    /// <summary>How many wins.</summary>
    public int num;
    public int level;
    public int icon;
    public string userName = "";
}
