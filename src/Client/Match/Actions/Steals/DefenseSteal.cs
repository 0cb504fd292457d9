using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Despite its name a layup out of a spin, a special move that begins out of a dribble.</summary>
public partial class DefenseSteal : CharacterBehaviour
{
    /// <summary>Metres from the rim from which the layup may begin.</summary>
    public const float MIN_RANGE = 2;

    /// <summary>Metres from the rim up to which the layup may begin.</summary>
    public const float MAX_RANGE = 3.5f;

    private const string Clip = "spin_layup";

    private static readonly Vector3 s_stretch = new(2);

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = [new(Clip, Clip)],
    };

    public override ID charBehavID => ID.DefenseSteal;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour()
        => ownsBall && state.behaviour == ID.Dribble
            && distanceBetweenCharacterAndRim is >= MIN_RANGE and <= MAX_RANGE
            && gameManager.state.behaviour != GameBehaviour.ID.BallClear;

    public override void ProcessSingleBehaviour()
    {
        BeginLayup(animationInventory.CalcYaw(rim.Position));
        UIStatisticInfo.Text(Clip, $"{state.shootpercent}, ToRim : {distanceBetweenCharacterAndRim}");
        Announce();
        Resolve(state);
        animationInventory.Reset();
    }

    public override void ProcessMultiBehaviour()
    {
        // The flight only turns the shooter here, and the rim does that as well.
        BeginLayup(animationInventory.CalcLayupYaw(Roll(position)?.startPosition ?? rim.Position));
        UIStatisticInfo.Text(Clip, state.shootpercent);
        state.shootmarked = stat.shootMarked;
        state.ballPos = animationInventory.GetHandPositionInWorld();
        state.shootfutureposition = animationInventory.GetRootPositionInWorld();
        AnnounceAndAwaitEcho();
    }

    public override void Resolve(CharacterState record)
    {
        if (Roll(rim.Position) is { } flight)
        {
            SendDecidedShot(
                BallBehaviour.Type.LAYUP, flight, flight.goalIn, TimeOf(record, CharAnimEvents.ballOut), rim.Position);
        }
    }

    public override void OnBegun() => CallOutDunk();

    public override void OnAnimEvent(string evt)
    {
        base.OnAnimEvent(evt);
        if (evt == CharAnimEvents.ballOut)
        {
            ReportSkill(charBehavID);
        }
    }

    public override Vec3? GetRootAnimScale()
        => animationInventory.CalcScaleValue(rim.Position, s_stretch, AnimationInventory.ScaleOption.YZ, true);

    private BallAnimation? Roll(Vector3 from)
    {
        float percent = CalculateProbability();
        BallAnimation? flight
            = BallAnimation.Find(BallBehaviour.Type.LAYUP, (int)stat.level, from, RollGoal(percent), percent);
        if (flight is null)
        {
            TypeDebug.err(TypeDebug.LogType.Skill, $"ballAnim is not exist, Name : {animationInventory.name}");
        }

        return flight;
    }

    private void BeginLayup(float yaw)
    {
        BeginClip(position.YZero(), yaw, Clip);
        state.rootAnimScale = GetRootAnimScale();
        state.shootpercent = CalculateProbability();
        state.collision = false;
    }
}
