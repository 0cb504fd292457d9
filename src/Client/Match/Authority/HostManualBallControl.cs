namespace Zanra;

/// <summary>The authority's part in the ball while it is moved by hand: none of its own.</summary>
public sealed class HostManualBallControl(BallServer ballServer, Host gameServer)
    : HostBallBehaviour(ballServer, gameServer)
{
    public override BallBehaviour.ID ballBehavID => BallBehaviour.ID.MANUAL;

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
