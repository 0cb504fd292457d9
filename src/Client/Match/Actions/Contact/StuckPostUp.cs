namespace Zanra;

/// <summary>A character who backs down has been stopped.</summary>
[StandIn("No post-up gets stuck.")]
public partial class StuckPostUp : Postup
{
    public override ID charBehavID => ID.StuckPostUp;

    public void StartStuckPostUp(uint colliderCharID)
    {
    }
}
