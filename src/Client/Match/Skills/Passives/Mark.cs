namespace Zanra;

/// <summary>Makes the character's marking weigh more.</summary>
public sealed class Mark : PassiveBehaviour
{
    public override ID passiveID => ID.Mark;
}
