namespace Zanra;

/// <summary>A ball holder hops around and keeps the ball.</summary>
[StandIn("Nobody hops around.")]
public partial class TurnaroundJump : StandInAction
{
    public override ID charBehavID => ID.TurnaroundJump;

    /// <summary>Stops the hop at a contact.</summary>
    public void TurnaroundJumpCollision()
    {
    }
}
