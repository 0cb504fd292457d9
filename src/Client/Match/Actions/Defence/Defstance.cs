namespace Zanra;

/// <summary>A defender takes his stance against an opponent.</summary>
[StandIn("Nobody takes a defensive stance.")]
public partial class Defstance : StandInAction
{
    public override ID charBehavID => ID.Defstance;

    /// <summary>Begins the stance against an opponent, or begins it anew.</summary>
    public void StartDefstance(uint targetCharID)
    {
    }
}
