using System.Numerics;

namespace Zanra;

/// <summary>A character on the floor is knocked down, and loses the ball.</summary>
[StandIn("Nobody falls.")]
public partial class Falldown : StandInAction
{
    public override ID charBehavID => ID.Falldown;

    /// <summary>Begins the fall, with the face to a place.</summary>
    public void StartFalldown(Vector3 _lookAt)
    {
    }

    /// <summary>Begins the fall with the face to a place, playing the given clip.</summary>
    public void StartFalldown(Vector3 _lookAt, string clips)
    {
    }

    /// <summary>Names who may take the ball at the next fall, and by which action.</summary>
    public void SetCollisionTarget(ID collisionTargetBehavID, uint collisionTargetChardID)
    {
    }
}
