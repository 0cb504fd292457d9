namespace Zanra;

/// <summary>
/// A skill that never runs: the buff table gives who has it a stack that pays for a drive during the drive's cooldown.
/// </summary>
public sealed class DriveinConnect : CharacterBehaviour
{
    public override ID charBehavID => ID.DriveinConnect;

    public override bool CanBehaviour() => false;

    public override void ProcessSingleBehaviour()
    {
        // Even a start that is forced changes nothing.
    }

    public override void ProcessMultiBehaviour() => ProcessSingleBehaviour();
}
