using System.Numerics;

namespace Zanra;

/// <summary>A character gives way backward.</summary>
[StandIn("Nobody steps back.")]
public partial class Stepback : StandInAction
{
    public override ID charBehavID => ID.Stepback;

    /// <summary>Steps back from a place, or with <paramref name="isNoMove"/> on the spot.</summary>
    public void StartStepback(Vector3 lookAt, bool isInput, bool isNoMove)
    {
    }
}
