namespace Zanra;

/// <summary>The authority's part in a pass: it knows the flight.</summary>
public sealed class HostPassBallControl(BallServer ballServer, Host gameServer)
    : HostBallBehaviour(ballServer, gameServer)
{
    public BallAnimation? ballAnim;

    public override BallBehaviour.ID ballBehavID => BallBehaviour.ID.PASS;

    public override void OnEnter() => ballAnim = BallAnimation.Find(state.animation);

    public override void OnExit() => ballAnim = null;

    public override void UpdateState(float time)
    {
        // The flight is recorded, so the authority has nothing to work out on the way.
    }
}
