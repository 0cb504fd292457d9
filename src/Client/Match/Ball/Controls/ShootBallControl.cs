namespace Zanra;

/// <summary>The ball follows a recorded flight.</summary>
public sealed class ShootBallControl : BallBehaviour
{
    public override ID ballBehavID => ID.SHOOT;
}
