/// <summary>A rune that the account owns.</summary>
public sealed class RuneData
{
    /// <summary>Its own number.</summary>
    public int insid;

    /// <summary>Which rune it is.</summary>
    public int dataid;
    public int level;

    /// <summary>The slot that it lies in, or 0.</summary>
    public int pos;

    /// <summary>1 attack, 2 defence, 3 health.</summary>
    public int type;
}
