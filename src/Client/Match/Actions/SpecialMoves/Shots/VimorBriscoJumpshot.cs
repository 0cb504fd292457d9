using System.Numerics;

namespace Zanra;

/// <summary>
/// A special move: a jump shot with both legs kicked forward. Whoever asks for it must know that the character has the ball.
/// </summary>
public class VimorBriscoJumpshot : SkillShot
{
    private const string Clip = "vimor_brisco_jumpshot";

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.cancel, CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = ActionClip.EachAlone(Clip),
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Jump)
    {
        AsksLineByRay = true,
        StaysOnCourt = true,
    };

    public override ID charBehavID => ID.VimorBriscoJumpshot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    protected override bool rotatesClips => false;

    public override bool CanBehaviour()
        => (GameModeHelper.isTraining || gameManager.state.behaviour == GameBehaviour.ID.Playing)
            && IsWithinCorrectArea();

    protected override void BeginShot() => StartVimorBriscoJumpshot();

    protected override void PlayAlone()
    {
        NotifyStateChanged(false);
        Resolve(state);
    }

    protected override void PlayOnline() => AnnounceAndAwaitEcho();

    /// <summary>Leaves nothing in the state of the action before.</summary>
    private void StartVimorBriscoJumpshot()
    {
        animationInventory.SetCategory(Clip);
        BeginClip(position, animationInventory.CalcYaw(rim.Position));
        ClearRequests();
        state.actiontype = CharacterBehaviourEx.GetActionType(charBehavID);
        state.collision = state.forcedTracing = state.isLongPass = false;
        state.ColideTarget = state.intercepter = state.markTarget = state.receiver = 0;
        state.ballVelocity = state.ClientDirectionVector = state.lookTargetPos = Vector3.Zero;
        state.ballanimation = "";
        state.balltime = animationInventory.ballOutTime;
        state.passLevel = 0;
        state.passType = default;
        state.shootpercent = 0;
        state.success = true;
        DescribeShot(OnCourt(releasePoint), OnCourt(jumpPoint));
        state.shootmarked = stat.isShootMarked(true, charBehavID);
        state.targetPosition = OnCourt(GetMoveStopPosition());
    }
}
