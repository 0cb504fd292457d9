namespace Zanra;

/// <summary>A defender in his stance has run into somebody.</summary>
[StandIn("No defender gets stuck.")]
public partial class StuckDefence : StandInAction
{
    public override ID charBehavID => ID.StuckDefence;

    public void StartDefenceStuck(uint targetCollisionID)
    {
    }
}
