using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>The pull-up jump shot out of a drive.</summary>
public class DriveinJumpShot : PullUpShot
{
    private const float LockSeconds = 1;

    /// <inheritdoc cref="PullUpShot.cancelsOnContact"/>
    public static bool bSendShootCancel;

    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.ballOut],
        Items = [new("driveinjumpshot") { HasLevel2 = true }],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Hand)
    {
        Modifiers = (Mentor.DriveinJumpshotPrb, Mentor.DriveinJumpshotAbs),
        StaysOnCourt = true,
        HasCancelTime = false,
    };

    public override ID charBehavID => ID.DriveinJumpShot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    protected override bool rotatesClips => false;

    protected override bool cancelsOnContact => bSendShootCancel;

    public override bool CanBehaviour() => IsWithinCorrectArea();

    public override void ProcessSingleBehaviour() => StartDriveinJumpShot();

    public override void ProcessMultiBehaviour() => StartDriveinJumpShot();

    public void StartDriveinJumpShot() => StartShot();

    protected override void BeginShot()
    {
        animationInventory.SetCategory(charBehavID.ToString(), isLeft);
        DisableInputForSeconds(LockSeconds);
        BeginClip(position.YZero(), yawToRim, animationInventory.name);
        state.forceAnimPlay = false;
        state.collision = false;
        state.shootfutureposition = rootAtRelease;
    }

    protected override void PlayOnline()
    {
        DescribeShot(OnCourt(releasePoint), rootAtRelease);
        character.CharacterStopNow();
        character.m_fBallOutTime = animationInventory.ballOutTime;
        character.m_fRealBallOutTime = TimeOf(state, CharAnimEvents.ballOut);
        Announce();
    }
}
