using System.Numerics;

namespace Zanra;

/// <summary>A dunker takes a lob out of the air.</summary>
[StandIn("Nobody dunks a lob.")]
public partial class AlleyoopDunk : StandInAction
{
    public override ID charBehavID => ID.AlleyoopDunk;

    /// <summary>Where the hands take the ball.</summary>
    public virtual Vector3 GetBallInPosition() => character.rHand.Position;
}
