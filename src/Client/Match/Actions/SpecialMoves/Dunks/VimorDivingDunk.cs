using System.Numerics;

namespace Zanra;

/// <summary>A special move: a dunk out of a dive at the rim. Who blocks it may still see it go in.</summary>
public class VimorDivingDunk : Dunk
{
    public const string CATEGORY_NAME = "VIMORDIVINGDUNK";

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.cancel, CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = [new("vimor_diving_dunk", CATEGORY_NAME)],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.DUNK, Search: ShotPoint.Jump)
    {
        Release = ShotPoint.Jump,
        ThreePointFrom = ShotPoint.Jump,
        AsksLineByRay = true,
        StaysOnCourt = true,
    };

    public override ID charBehavID => ID.VimorDivingDunk;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour()
    {
        if (server)
        {
            character.m_fEndDunkTime = 0;
        }

        return (GameModeHelper.isNotMainMode || character.IsAttackTeam()) && ownsBall && isInPlay
            && IsWithinCorrectArea();
    }

    public override void ProcessSingleBehaviour() => StartVimorDivingDunk();

    public override void ProcessMultiBehaviour() => StartVimorDivingDunk();

    public override void Resolve(CharacterState record)
    {
        if (!GameModeHelper.singlePlay)
        {
            // Where he takes off counts, and he dives at the rim, whatever his client says.
            (record.yaw, record.rootAnimScale) = (yawToRim, GetRootAnimScale());
        }

        RequestDeferredShot(record, s_shot);
    }

    public override Vec3? GetRootAnimScale()
        => hasInventory
            ? animationInventory.CalcScaleValue(
                rim.Position, new Vector3(Define.VIMOR_DIVING_DUNK_SCALE_VALUE), AnimationInventory.ScaleOption.YZ,
                true)
            : Vector3.One;

    private void StartVimorDivingDunk()
    {
        passDunkFake = readyDunkLayup = readyDunkPass = false;
        animationInventory.SetCategory(CATEGORY_NAME);
        BeginSpecialMove(CharacterState.ActionType.Dunk);
        state.actionmode = CharacterState.ActionMode.Normal;
        state.position = position;
        state.cancel = state.giveMeTheBall = state.success = false;
        state.ColideTarget = state.intercepter = state.markTarget = state.receiver = 0;
        state.ClientDirectionVector = Vector3.Zero;
        state.lookTargetPos = Vector3.Zero;
        state.shootmarked = stat.shootMarked;
        state.shootpercent = CalculateProbability();
        state.shootfutureposition = OnCourt(PointOf(state, ShotPoint.Jump));
        state.isLongPass = CountsThree(state, s_shot);
        state.targetPosition = OnCourt(GetMoveStopPosition());
        NoteBallOut(animationInventory.ballOutTime);
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }
        else
        {
            SendState();
        }

        NotifyStateChanged(false);
        dunkSuccessEffect = character == Character.user;
        animationInventory.Reset();
    }
}
