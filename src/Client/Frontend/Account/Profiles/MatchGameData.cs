/// <summary>How often somebody has played and won in one mode.</summary>
public sealed class MatchGameData
{
    public int mode;
    public int total;
    public int win;
}
