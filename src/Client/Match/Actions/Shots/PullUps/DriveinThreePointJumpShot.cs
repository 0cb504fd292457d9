using System.Numerics;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>The pull-up out of a drive behind the three-point line, with a hop back.</summary>
public class DriveinThreePointJumpShot : PullUpShot
{
    private const string CATEGORY_NAME = "DRIVEIN_THREE_POINT_JUMP_SHOT";
    private const string CLIP_NAME = "driveinthreepointjumpshot";

    /// <inheritdoc cref="PullUpShot.cancelsOnContact"/>
    public static bool bSendShootCancel;

    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = [new(CLIP_NAME, CATEGORY_NAME) { HasLevel2 = true }],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Jump)
    {
        Modifiers = (Mentor.DriveinThreePointJumpShotPrb, Mentor.DriveinThreePointJumpShotAbs),
        Release = ShotPoint.Jump,
        AsksLineByRay = true,
        StaysOnCourt = true,
    };

    public override ID charBehavID => ID.DriveinThreePointJumpShot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    protected override bool cancelsOnContact => bSendShootCancel;

    public override bool CanBehaviour()
        => IsWithinCorrectArea() && ownsBall
            && (GameModeHelper.isNotMainMode || gameManager.state.behaviour == GameBehaviour.ID.Playing);

    public override void ProcessSingleBehaviour() => StartDriveInThreePointJumpShot();

    public override void ProcessMultiBehaviour() => StartDriveInThreePointJumpShot();

    public void StartDriveInThreePointJumpShot() => StartShot();

    protected override void BeginShot()
    {
        animationInventory.SetCategory(CATEGORY_NAME, isLeft);
        BeginClip(position, animationInventory.CalcYaw(rim.Position));
        ClearRequests();
        state.actiontype = CharacterState.ActionType.Jumpshot;
        state.category = CATEGORY_NAME;
        state.ClientDirectionVector = Vector3.Zero;
        state.ColideTarget = 0;
        state.collision = true;
        state.rootAnimScale = Vector3.One;
        state.shootfutureposition = OnCourt(jumpPoint);
        state.isLongPass = CountsThree(state, s_shot);
        state.shootmarked = stat.shootMarked;
        state.shootpercent = CalculateProbability();
        state.success = false;
    }

    protected override void PlayOnline()
    {
        animationInventory.SetStateCategory();
        Announce();
    }
}
