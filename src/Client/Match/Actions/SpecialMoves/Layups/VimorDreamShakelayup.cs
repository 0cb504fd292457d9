using System.Numerics;

namespace Zanra;

/// <summary>
/// The special move in front of the rim: a shake to one side, a step through to the other, and the ball is laid in.
/// In single play it can be blocked, but never misses.
/// </summary>
public class VimorDreamShakelayup : CharacterBehaviour
{
    private const string Left = "dreamshakelayup_left";
    private const string Right = "dreamshakelayup_right";

    /// <summary>Degrees from the rim's forward beyond which he stands in front of it.</summary>
    private const float FrontAngle = 145;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = [new(Left, Left), new(Right, Right)],
    };

    public Cheat cheat;

    private BallAnimation? _flight;

    /// <summary>For testing: the chance that single play looks its flight up with.</summary>
    public enum Cheat
    {
        None = 0,
        Fail = 1,
        Success = 2,
    }

    public override ID charBehavID => ID.VimorDreamShakelayup;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour()
        => server && ownsBall && !stat.isHeldBack && gameManager.state.behaviour != GameBehaviour.ID.BallClear
            && distanceBetweenCharacterAndRim >= Define.VIMOR_DREAMSHAKE_LAYUP_MIN_RANGE
            && distanceBetweenCharacterAndRim <= Define.VIMOR_DREAMSHAKE_LAYUP_MAX_RANGE
            && !Stage.Current.Angle_limitation(position, FrontAngle);

    public override void ProcessSingleBehaviour()
    {
        float percent = cheat == Cheat.Fail ? 0 : 100;
        _flight = FindFlight(true, percent);
        if (_flight is not null)
        {
            BeginShake();
            state.shootpercent = percent;
            PlaySpecialMove();
        }
    }

    public override void ProcessMultiBehaviour()
    {
        BeginShake();
        NoteBallOut(animationInventory.ballOutTime);
        PlaySpecialMove();
        DisableInputForSeconds(GetAnimLength(state.motionstate));
    }

    public override void Resolve(CharacterState record)
    {
        if ((GameModeHelper.singlePlay ? _flight : Roll()) is { } flight)
        {
            SendDecidedShot(
                BallBehaviour.Type.LAYUP_NEAR,
                flight,
                flight.goalIn,
                ballOutAt: TimeOf(record, CharAnimEvents.ballOut),
                ballOutPosition: BallAt(record, CharAnimEvents.ballOut));
        }
    }

    public override Vec3? GetRootAnimScale()
        => animationInventory.CalcScaleValue(rim.Position, new Vector3(2), AnimationInventory.ScaleOption.YZ, true);

    public override void OnAnimEnd(string animState)
    {
        if (server && !CeremonyOnAnimEnd())
        {
            DribbleOrRunOn();
        }
    }

    private BallAnimation? Roll()
    {
        float percent = CalculateProbability();
        return FindFlight(RollGoal(percent), percent);
    }

    private BallAnimation? FindFlight(bool goalIn, float percent)
        => BallAnimation.Find(BallBehaviour.Type.LAYUP_NEAR, (int)stat.level, position, goalIn, percent);

    /// <summary>He goes to the side that he faces.</summary>
    private void BeginShake()
    {
        float facing = VectorEx.SignedAngle(Stage.Current.ToRim(position), VectorEx.FromYaw(state.yaw));
        animationInventory.SetCategory(facing < 0 ? Left : Right);
        BeginSpecialMove(null);
    }
}
