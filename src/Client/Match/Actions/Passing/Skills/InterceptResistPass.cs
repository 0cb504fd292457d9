namespace Zanra;

/// <summary>Never runs: whoever has it throws past every interceptor now and then.</summary>
public class InterceptResistPass : CharacterBehaviour
{
    public override ID charBehavID => ID.InterceptResistPass;

    public override bool CanBehaviour() => false;

    public override void ProcessSingleBehaviour()
    {
    }

    public override void ProcessMultiBehaviour()
    {
    }
}
