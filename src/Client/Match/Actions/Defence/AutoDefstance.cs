namespace Zanra;

/// <summary>A defender guards an opponent by himself.</summary>
[StandIn("Nobody guards by himself.")]
public partial class AutoDefstance : StandInAction
{
    public override ID charBehavID => ID.AutoDefstance;

    /// <summary>Begins to guard an opponent, or goes on with it.</summary>
    public void StartAutoDefstance(uint targetCharID)
    {
    }
}
