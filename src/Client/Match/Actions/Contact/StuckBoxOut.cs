namespace Zanra;

/// <summary>A character who boxes out has run into somebody.</summary>
[StandIn("No box-out gets stuck.")]
public partial class StuckBoxOut : StandInAction
{
    public override ID charBehavID => ID.StuckBoxOut;

    public void StartBoxOutStuck(uint targetCollisionID)
    {
    }
}
