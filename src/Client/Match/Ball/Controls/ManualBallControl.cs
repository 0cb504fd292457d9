namespace Zanra;

/// <summary>The referee holds the ball until he tosses it up.</summary>
public sealed class ManualBallControl : BallBehaviour
{
    public override ID ballBehavID => ID.MANUAL;
}
