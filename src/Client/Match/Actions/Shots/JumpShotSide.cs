using System.Numerics;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>The jump shot with a hop to the side that the stick points to.</summary>
public class JumpShotSide : SkillShot
{
    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = ["jumpshot_side"],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Jump)
    {
        Modifiers = (Mentor.SideJumpshotPrb, Mentor.SideJumpshotAbs),
        ThreePointFrom = ShotPoint.Jump,
        AsksLineByRay = true,
        StaysOnCourt = true,
    };

    public override ID charBehavID => ID.JumpShotSide;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    protected override bool rotatesClips => false;

    public override bool CanBehaviour()
        => IsWithinCorrectArea() && stickSector is StickSector.Left or StickSector.Right;

    public override void ProcessSingleBehaviour() => StartJumpShotSide();

    public override void ProcessMultiBehaviour() => StartJumpShotSide();

    public void StartJumpShotSide()
    {
        StartShot();
        character.CharacterStopNow();
    }

    protected override void BeginShot()
    {
        animationInventory.SetCategory(charBehavID.ToString(), isLeft: stickAngle < 0);
        BeginClip(position, animationInventory.CalcYaw(rim.Position));
        ClearRequests();
        state.actiontype = CharacterState.ActionType.Jumpshot;
        state.ClientDirectionVector = character.m_vDirection;
        state.ColideTarget = 0;
        state.collision = false;
        state.intercepter = 0;
        state.shootfutureposition = OnCourt(jumpPoint);
        state.isLongPass = CountsThree(state, s_shot);
        state.lookTargetPos = Vector3.Zero;
        state.markTarget = 0;
        state.receiver = 0;
        state.success = true;
        NoteBallOut(animationInventory.ballOutTime);
    }

    protected override void PlayAlone()
    {
        state.shootmarked = stat.shootMarked;
        state.shootpercent = CalculateProbability();
        base.PlayAlone();
    }

    protected override void PlayOnline()
    {
        state.targetPosition = GetMoveStopPosition();
        SendState();
        NotifyStateChanged(false);
    }
}
