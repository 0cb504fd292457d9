using System.Numerics;

namespace Zanra;

/// <summary>A ball handler throws the ball over his defender and dunks it.</summary>
[StandIn("Nobody dunks over his defender.")]
public partial class OverdribbleAndDunk : StandInAction
{
    /// <summary>The pass button has asked for a pass instead of the dunk.</summary>
    public bool isCancelInputReceived;

    /// <summary>Where the stick pointed when the pass was asked for.</summary>
    public Vector3 cancelInputDirection;

    public override ID charBehavID => ID.OverdribbleAndDunk;
}
