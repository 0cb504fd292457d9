namespace Zanra;

/// <summary>The ball is free: it flies, bounces and rolls by itself until the authority gives it to somebody.</summary>
public sealed class PhysicsBallControl : BallBehaviour
{
    public override ID ballBehavID => ID.PHYSICS;
}
