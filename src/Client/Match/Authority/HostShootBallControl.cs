namespace Zanra;

/// <summary>The authority's part in the ball while it flies to the rim: none of its own.</summary>
public sealed class HostShootBallControl(BallServer ballServer, Host gameServer)
    : HostBallBehaviour(ballServer, gameServer)
{
    public override BallBehaviour.ID ballBehavID => BallBehaviour.ID.SHOOT;

    public override void OnEnter()
    {
    }

    public override void OnExit()
    {
    }

    public override void UpdateState(float time)
    {
    }
}
