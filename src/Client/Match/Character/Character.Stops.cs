using System.Numerics;

namespace Zanra;

/// <content>Bringing the player to a stand, or to another place.</content>
public sealed partial class Character
{
    public void StopMove() => throw new NotImplementedException();

    public void CharacterStopNow() => CharacterStop(position);

    public void CharacterStop(Vector3 StopPos) => throw new NotImplementedException();

    public void CollideStop(Vector3 StopPos) => throw new NotImplementedException();

    public void StartStopCollide(uint targetCollisionID) => throw new NotImplementedException();

    /// <summary>Puts the player at a point and lets him stand there, with or without the ball.</summary>
    public void Reset(Vector3 pos, float yaw) => throw new NotImplementedException();
}
