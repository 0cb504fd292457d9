/*
 * Gives the ball's authority one public BallState, which exists from construction on and can be
 * read before any call. The Reset overloads differ in whether a behaviour or a velocity follows
 * position and time.
 */
namespace Zanra;

/// <summary>The ball's authority when the match runs on this client alone.</summary>
public partial class BallServer
{
    public BallState state = new();

    public BallServer(Host host)
    {
    }

    public void Start() => throw new NotImplementedException();

    public void Update(float time) => throw new NotImplementedException();

    public void Reset(Vec3 position, float time, BallBehaviour.ID behaviour) => throw new NotImplementedException();

    public void Reset(Vec3 position, float time, Vec3 velocity) => throw new NotImplementedException();

    public void Jumpball(float time) => throw new NotImplementedException();
}
