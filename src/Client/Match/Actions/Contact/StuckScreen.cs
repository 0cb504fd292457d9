namespace Zanra;

/// <summary>A character is caught by a screen.</summary>
[StandIn("No screen holds anybody.")]
public partial class StuckScreen : StandInAction
{
    public override ID charBehavID => ID.StuckScreen;

    public void StartStuckScreen(Character collider)
    {
    }
}
