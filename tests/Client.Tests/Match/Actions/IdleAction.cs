using Zanra;

/// <summary>The base of a test's own action: the door refuses it, and a start does nothing.</summary>
public abstract class IdleAction : CharacterBehaviour
{
    public override bool CanBehaviour() => false;

    public override void ProcessSingleBehaviour()
    {
    }

    public override void ProcessMultiBehaviour()
    {
    }
}
