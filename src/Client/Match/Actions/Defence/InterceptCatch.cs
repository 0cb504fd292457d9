namespace Zanra;

/// <summary>A defender catches a pass.</summary>
[StandIn("Nobody catches an opponent's pass.")]
public partial class InterceptCatch : Intercept
{
    public override ID charBehavID => ID.InterceptCatch;
}
