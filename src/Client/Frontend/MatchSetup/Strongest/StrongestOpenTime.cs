/// <summary>When the duels of a position are open.</summary>
public sealed class StrongestOpenTime
{
    public int pos;
    public int starHour;
    public int starMinute;
    public int endHour;
    public int endMinute;
}
