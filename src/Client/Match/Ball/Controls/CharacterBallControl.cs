namespace Zanra;

/// <summary>A character holds the ball.</summary>
public sealed class CharacterBallControl : BallBehaviour
{
    public override ID ballBehavID => ID.OWNED;
}
