using System.Numerics;

namespace Zanra;

/// <summary>A defender gets a hand on a pass.</summary>
[StandIn("Interceptions are rolled and have no effect.")]
public partial class Intercept : StandInAction
{
    public override ID charBehavID => ID.Intercept;

    /// <summary>How far from a pass's way a defender reaches, in metres.</summary>
    public static float interceptRadius => 1;

    /// <summary>Where the hand meets the ball.</summary>
    public virtual Vector3 GetBallInPosition() => character.rHand.Position;
}
