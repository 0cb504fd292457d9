namespace Zanra;

/// <summary>A character taps a ball in the air out to his team.</summary>
[StandIn("Nobody taps the ball out.")]
public partial class Chipout : StandInAction
{
    public override ID charBehavID => ID.Chipout;

    /// <summary>Whether a jump that began now would meet the ball.</summary>
    public bool TimeCheck() => false;
}
