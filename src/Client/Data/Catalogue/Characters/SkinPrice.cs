/// <summary>What a skin costs for a while.</summary>
public sealed class SkinPrice
{
    public int type;

    /// <summary>In seconds.</summary>
    public long time;
    public int cash;
}
