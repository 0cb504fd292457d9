using Zanra;

/// <summary>An action of any ID. It plays an animation when it starts, and can refuse to.</summary>
public sealed class PlainAction : CharacterBehaviour
{
    public ID Id;
    public bool IsPossible = true;
    public int Starts;

    public override ID charBehavID => Id;

    public override bool CanBehaviour() => IsPossible;

    public override void ProcessSingleBehaviour()
    {
        Starts++;
        state.behaviour = Id;
        ChangeCharacterBehavior(Id);
    }

    public override void ProcessMultiBehaviour() => ProcessSingleBehaviour();
}
