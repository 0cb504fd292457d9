/// <summary>What a skin adds to a rating.</summary>
public sealed class SkinAddAttributeData
{
    /// <summary>The rating, from 1 to 12.</summary>
    public int type;
    public int value;
}
