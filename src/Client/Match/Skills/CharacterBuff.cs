namespace Zanra;

/// <summary>A change for a while.</summary>
public partial class CharacterBuff
{
    public enum ID
    {
        None = 0,
    }
}
