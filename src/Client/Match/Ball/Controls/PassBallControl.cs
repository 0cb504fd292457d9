namespace Zanra;

/// <summary>The ball flies from a passer to a receiver.</summary>
public sealed class PassBallControl : BallBehaviour
{
    public override ID ballBehavID => ID.PASS;
}
