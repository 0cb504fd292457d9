using System.Numerics;

namespace Zanra;

/// <summary>The match's authority when it runs on this client alone.</summary>
public sealed partial class Host
{
    /// <summary>The state of the match as everybody is told it.</summary>
    public GameState state = new();

    public Host(bool isLocalGame)
    {
    }

    public void ChangeGameState(GameBehaviour.ID id) => throw new NotImplementedException();

    public void ChangeGameState() => throw new NotImplementedException();

    public void OnLogout(uint peerID, uint reason)
    {
    }

    public void ResetScore() => throw new NotImplementedException();

    public void ResetBallPosition(Vec3 position, float time, Vec3 velocity) => throw new NotImplementedException();

    public void ResetBallPosition(float time) => throw new NotImplementedException();

    public void ResetBallPosition(Vector3 pos) => throw new NotImplementedException();

    public void ResetBallPosition(Vector3 pos, float time) => throw new NotImplementedException();
}
