namespace Zanra;

/// <summary>A character is knocked out of the air, and loses the ball.</summary>
[StandIn("Nobody falls out of the air.")]
public partial class FalldownAir : StandInAction
{
    public override ID charBehavID => ID.FalldownAir;

    public void StartFalldownAir()
    {
    }
}
