namespace Zanra;

/// <summary>What the authority does while the ball is in one kind of state.</summary>
public abstract class HostBallBehaviour
{
    protected Host gameServer = null!;
    protected BallServer ballServer = null!;
    protected BallState state = null!;

    protected HostBallBehaviour(BallServer ballServer, Host gameServer) => Initialize(ballServer, gameServer);

    /// <summary>The kind of ball state that this is for.</summary>
    public abstract BallBehaviour.ID ballBehavID { get; }

    public abstract void OnEnter();

    public abstract void OnExit();

    public abstract void UpdateState(float time);

    private bool Initialize(BallServer server, Host host)
    {
        gameServer = host;
        ballServer = server;
        state = server.state;
        return true;
    }
}
