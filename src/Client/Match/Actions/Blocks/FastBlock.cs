using System.Numerics;

namespace Zanra;

/// <summary>A block whose hand is up early.</summary>
public partial class FastBlock : ShotBlock
{
    private static readonly ActionClips s_clips = ClipsOf(
        new("block_early_lhand", nameof(Type.left)),
        new("block_early_rhand", nameof(Type.right)),
        new(ForwardClip, nameof(Type.fail)));

    public override ID charBehavID => ID.FastBlock;

    public override ActionClips clips => s_clips;

    /// <summary>Against a match server every shot is blocked like a mid-range one, and without gathering.</summary>
    public override void ProcessMultiBehaviour()
    {
        float ballOutTime = !FindShooter() || shootDataTableRow is null ? 0
            : CanDunkBlock() ? GetShootTime()
            : FindBallOutTime();
        if (ballOutTime > 0)
        {
            OpenWindow(ballOutTime, Mode.Middle);
            StartShotBlock(ballOutTime, Mode.Middle);
        }
        else
        {
            JustJump();
        }
    }

    public override void SelectAnimation(Vector3 ballOutPosition, float radius, float yaw, float distance)
        => type = SideOf(ballOutPosition);
}
