namespace Zanra;

/// <summary>What the match must know about a clip without playing it.</summary>
public partial class CharacterAnimation
{
    /// <summary>A named moment of a clip.</summary>
    public partial class Event;
}
