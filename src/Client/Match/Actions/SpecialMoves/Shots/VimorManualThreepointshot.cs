using Sideline;

namespace Zanra;

/// <summary>A special move: the three whose miss is known beforehand, and marked on the floor for the team.</summary>
public class VimorManualThreepointshot : Shoot
{
    /// <summary>The flight of a goal.</summary>
    public const string ball_goalanim_tracking = "manual_shoot_s_001";

    private const string Clip = "manual_threepoint";

    private static readonly string[] s_missesLeft = ["manual_shoot_L_f001", "manual_shoot_L_f002"];
    private static readonly string[] s_missesRight = ["manual_shoot_R_f001", "manual_shoot_R_f002"];

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.cancel, CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = [Clip],
    };

    /// <summary>The flight that the latest shot takes if it misses.</summary>
    public string? ball_nogoalanim_tracking;

    public override ID charBehavID => ID.VimorManualThreepointshot;

    public override ActionClips clips => s_clips;

    public override string anim => Clip;

    public override bool CanBehaviour() => ownsBall && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour()
    {
        if (!mayAttack)
        {
            return;
        }

        BeginShot();
        Resolve(state);
        UIInMatchIndicator.Instance?.VimorManualThreepointshot_Floormarking(ball.state, character);
        Announce();
    }

    public override void ProcessMultiBehaviour() => StartManualThreePointShot();

    public override OwnersWord ownersWord => OwnersWord.Flight;

    public override void Resolve(CharacterState record)
    {
        // The record may be another client's, and must not choose just any flight.
        string miss = record.ballanimation is { } named
            && (s_missesLeft.Contains(named) || s_missesRight.Contains(named))
                ? named
                : s_missesRight[0];
        cancelTime = TimeOf(record, CharAnimEvents.cancel) + Time.Delta;
        ShootRequest request = new(
            BallBehaviour.Type.VimorManualThreepointshot,
            ballOutTime: SecondsTo(record, CharAnimEvents.ballOut),
            isThreePoint: character.IsThreePoint(),
            ballOutPosition: PointOf(record, ShotPoint.Hand),
            cancelTime);
        BallAnimationSearch flights = new(position)
        {
            goalDictionary = { [false] = miss, [true] = ball_goalanim_tracking },
        };
        SendShootRequest(shouldWait: true, request, flights);
    }

    /// <summary>Who trains this move is to learn what the mark is for, so he always misses.</summary>
    public override float CalculateProbability()
    {
        cheat = trainedAction == charBehavID ? Cheat.Fail : Cheat.None;
        return base.CalculateProbability();
    }

    private void StartManualThreePointShot()
    {
        BeginShot();
        state.position = position;
        state.isLongPass = isThreePoint;
        AnnounceShotAndAwaitEcho(PointOf(state, ShotPoint.Hand), PointOf(state, ShotPoint.Jump));
        DisableInputForClip();
    }

    private void BeginShot()
    {
        string[] misses = facingAngle < 0 ? s_missesLeft : s_missesRight;
        state.ballanimation = ball_nogoalanim_tracking = RandomEx.Select(misses);
        isThreePoint = character.IsThreePoint();
        BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position));
    }
}
