using System.Numerics;

namespace Zanra;

/// <summary>A dunker takes a lob out of the air. He cannot yet.</summary>
public abstract partial class AlleyoopDunk : CharacterBehaviour
{
    /// <summary>Where the hands take the ball.</summary>
    public virtual Vector3 GetBallInPosition() => character.rHand.Position;
}
