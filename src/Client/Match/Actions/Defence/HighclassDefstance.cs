namespace Zanra;

/// <summary>
/// The gift of felling a driver who runs into one's stance. It never runs: the contact rules look for it.
/// </summary>
public partial class HighclassDefstance : CharacterBehaviour
{
    public override ID charBehavID => ID.HighclassDefstance;

    public override bool CanBehaviour() => false;

    public override void ProcessSingleBehaviour()
    {
    }

    public override void ProcessMultiBehaviour()
    {
    }
}
