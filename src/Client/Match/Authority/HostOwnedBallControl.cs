namespace Zanra;

/// <summary>The authority's part in the ball while somebody holds it: none of its own.</summary>
public sealed class HostOwnedBallControl(BallServer ballServer, Host gameServer)
    : HostBallBehaviour(ballServer, gameServer)
{
    public override BallBehaviour.ID ballBehavID => BallBehaviour.ID.OWNED;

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
