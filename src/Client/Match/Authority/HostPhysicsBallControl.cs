namespace Zanra;

/// <summary>The authority's part in the ball while it bounces and rolls: none of its own.</summary>
public sealed class HostPhysicsBallControl(BallServer ballServer, Host gameServer)
    : HostBallBehaviour(ballServer, gameServer)
{
    public override BallBehaviour.ID ballBehavID => BallBehaviour.ID.PHYSICS;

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
