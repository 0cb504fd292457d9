using System.Numerics;

namespace Zanra;

/// <summary>A character is pushed back by a stronger one.</summary>
[StandIn("Nobody is pushed back.")]
public partial class Fallback : StandInAction
{
    public override ID charBehavID => ID.Fallback;

    /// <summary>Begins to stagger back from a place.</summary>
    public void StartFallback(Vector3 lookAt, bool keyinput)
    {
    }
}
