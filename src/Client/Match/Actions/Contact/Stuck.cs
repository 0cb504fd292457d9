namespace Zanra;

/// <summary>A character has run into another one and stands until his input leads elsewhere.</summary>
[StandIn("Nobody gets stuck.")]
public partial class Stuck : StandInAction
{
    public override ID charBehavID => ID.Stuck;

    /// <summary>Stops at the character of an ID, 0 for none.</summary>
    public void StartStuck(uint targetCollisionID)
    {
    }
}
