namespace Zanra;

/// <summary>
/// A skill without a move of its own: who has it and steers to the rim never lays up what he could dunk.
/// </summary>
public class DirectDunk : CharacterBehaviour
{
    public override ID charBehavID => ID.DirectDunk;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => Try(ID.Dunk);

    public override void ProcessMultiBehaviour() => Try(ID.Dunk);
}
