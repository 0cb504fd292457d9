using System.Numerics;

namespace Zanra;

/// <summary>A defender gets a hand on a pass. He cannot yet.</summary>
public abstract partial class Intercept : CharacterBehaviour
{
    /// <summary>Where the hand meets the ball.</summary>
    public virtual Vector3 GetBallInPosition() => character.rHand.Position;
}
