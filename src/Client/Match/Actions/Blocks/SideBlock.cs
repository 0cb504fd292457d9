namespace Zanra;

/// <summary>A defender blocks a shot from beside the shooter.</summary>
[StandIn("Nobody blocks from the side.")]
public partial class SideBlock : ShotBlock
{
    public override ID charBehavID => ID.SideBlock;
}
