namespace Zanra;

/// <summary>
/// The base of an action that others name already and that isn't built yet. No character is given it, and it never
/// starts.
/// </summary>
[StandIn("Goes with the last action that derives from it.")]
public abstract class StandInAction : CharacterBehaviour
{
    public override bool CanBehaviour() => false;

    public override void ProcessSingleBehaviour()
    {
    }

    public override void ProcessMultiBehaviour()
    {
    }
}
