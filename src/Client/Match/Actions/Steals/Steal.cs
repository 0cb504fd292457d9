namespace Zanra;

/// <summary>A defender reaches for the ball in an opponent's hands.</summary>
[StandIn("Nobody steals.")]
public partial class Steal : StandInAction
{
    public override ID charBehavID => ID.Steal;

    /// <summary>Begins the steal, without asking whether it may start.</summary>
    public void StartSteal()
    {
    }
}
