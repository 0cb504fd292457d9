using System.Numerics;

namespace Zanra;

/// <summary>The special move that catches any pass.</summary>
[StandIn("No special move catches a pass.")]
public partial class VimorInterceptCatch : StandInAction
{
    public override ID charBehavID => ID.VimorInterceptCatch;

    /// <summary>Where the hands take the ball.</summary>
    public virtual Vector3 GetBallInPosition() => character.rHand.Position;
}
