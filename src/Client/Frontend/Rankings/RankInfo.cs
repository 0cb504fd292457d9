/// <summary>A line of a ranking.</summary>
public sealed class RankInfo
{
    public int rank;
    public int uid;

    /// <summary>What is ranked.</summary>
    public float num;
    public int level;
    public int icon;
    public string userName = "";
    public int rankingType;
    public int star;
    public int frame;
    public int vipLevel;
}
