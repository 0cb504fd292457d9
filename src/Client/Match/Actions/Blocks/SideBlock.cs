using System.Numerics;

namespace Zanra;

/// <summary>A defender blocks from beside the shooter. It may take the place of a plain block that fails.</summary>
public partial class SideBlock : ShotBlock
{
    private static readonly ActionClips s_clips = ClipsOf(
        new("block_side_left", nameof(Type.left)),
        new("block_side_right", nameof(Type.right)),
        new(ForwardClip, nameof(Type.fail)));

    public override ID charBehavID => ID.SideBlock;

    public override ActionClips clips => s_clips;

    public override void SelectAnimation(Vector3 ballOutPosition, float radius, float yaw, float distance)
        => type = SideOf(ballOutPosition);
}
