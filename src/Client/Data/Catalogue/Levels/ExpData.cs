/// <summary>A level, and the experience at which it begins.</summary>
public sealed class ExpData
{
    public int level;
    public int exp;
}
