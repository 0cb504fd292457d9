using System.Numerics;

namespace Zanra;

/// <summary>The put-back dunk: a rebounder catches the miss and throws it down in the same jump.</summary>
public class TabDunk : PutBack
{
    private const string tabDunk = "tabdunk";

    private static readonly Vector3 s_stretch = new(2, 10, 10);

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballIn, CharAnimEvents.ballOut, ResetEvent],
        Items = [new("dunk_tabdunk", tabDunk)],
    };

    /// <summary>For testing: the ball is always in reach.</summary>
    public bool success;

    public override ID charBehavID => ID.TabDunk;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour()
    {
        if (!IsOwnTeamsMiss()
            || !IsAtMost(
                distanceBetweenCharacterAndRim, Define.RANGE_TAB_DUNK, "Distance({0}) is more than tab dunk range({1})")
            || FindLastRimTime() is not { } rimTime)
        {
            return false;
        }

        float ballInTime = animationInventory.ballInTime;
        float tryTime = GameTime.local + ballInTime;
        return TrainingManager.forceSkillAutoPlaySuccess
            || (Holds(tryTime >= rimTime, "Try Time({0}) is less than Rim collision event time({1})", tryTime, rimTime)
                && (success || CheckTabDunkDist(ballInTime)));
    }

    public override void ProcessSingleBehaviour()
    {
        Vec3? scale = GetRootAnimScale();
        BeginInAir(YawTo(BallIn(animationInventory.ballInTime)));
        state.rootAnimScale = scale;
        Resolve(state);
        Announce();
        animationInventory.Reset();
    }

    public override void ProcessMultiBehaviour()
    {
        BeginInAir(animationInventory.CalcYaw(rim.Position));
        state.rootAnimScale = GetRootAnimScale();
        AnnounceToServer();
    }

    public override void OnBegun() => CallOutDunk(nameof(ID.Dunk));

    public override void Resolve(CharacterState record)
    {
        if (!record.success)
        {
            return;
        }

        float percent = GetShootPercent();
        ShowChance(record.motionstate, percent);
        CatchAndDunk(record, percent);
    }

    public override float GetShootPercent()
        => UnlessShown(ShootPercentWith(MentorBehaviour.ID.TabdunkPrb, MentorBehaviour.ID.TabdunkAbs));

    /// <summary>He comes facing anywhere, but from the catch on he flies toward the rim.</summary>
    public override Vec3? GetRootAnimScale()
        => animationInventory.CalcScaleValueInAir(
            rim.Position, yawToRim, s_stretch, AnimationInventory.ScaleOption.XYZ, false);

    public override void OnCharacterCollision(Character other)
        => skill.GetZanraBehaviour<Dunk>()?.OnCharacterCollision(other);

    /// <summary>The ball can be caught in so many seconds, close enough to the rim to be dunked.</summary>
    protected bool CheckTabDunkDist(float ballInTime)
    {
        Vector3 caught = BallIn(ballInTime);
        return IsHighEnough(caught)
            && IsAtMost(Vector3.Distance(caught, position), reach, "Tab Dunk range({1}) is less than distance({0}).")
            && IsAtMost(
                distanceBetweenCharacterAndRim,
                Define.TAB_DUNK_DIST_TO_RIM,
                "Character to rim({0}) is more than dunk dist to rim({1}).")
            && IsAtMost(
                VectorEx.DistanceYZero(position, ball.position),
                Define.TAB_DUNK_DIST_TO_BALL,
                "Character To Ball({0}) is more than dist to ball({1}).")
            && IsAtMost(
                VectorEx.DistanceYZero(caught, rim.Position),
                Define.TAB_DUNK_DIST_FROM_BALL_TO_RIM,
                "Ball To Rim({0}) is more than dist from ball to rim({1}).");
    }
}
