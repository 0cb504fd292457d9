namespace Zanra;

/// <summary>A defender jumps to block a shot.</summary>
[StandIn("Nobody blocks.")]
public partial class ShotBlock : StandInAction
{
    public override ID charBehavID => ID.ShotBlock;

    /// <summary>Whether a block that began now would get the ball; the computer's players ask.</summary>
    public bool StrongCanShotBlockAI() => false;
}
