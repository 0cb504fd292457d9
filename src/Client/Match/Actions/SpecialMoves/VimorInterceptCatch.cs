using System.Numerics;

namespace Zanra;

/// <summary>The special move that catches any pass. It does not exist yet.</summary>
public abstract partial class VimorInterceptCatch : CharacterBehaviour
{
    /// <summary>Where the hands take the ball.</summary>
    public virtual Vector3 GetBallInPosition() => character.rHand.Position;
}
