namespace Zanra;

/// <summary>A defender jumps to block a shot.</summary>
[StandIn("Nobody blocks.")]
public partial class ShotBlock : StandInAction
{
    public override ID charBehavID => ID.ShotBlock;
}
