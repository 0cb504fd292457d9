using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// A special move under the rim: a scoop shot or, with the stick to the left or right, a double or a triple clutch.
/// </summary>
public class VimorDoubleClutch : CharacterBehaviour
{
    private const string DoubleClip = "vimor_doubleclutch_left";
    private const string ScoopClip = "vimor_scoopshot";
    private const string TripleClip = "vimor_tripleclutch";
    private const string SpikeClip = "vimor_volleyball_spike";

    private static readonly Vector3 s_stretch = new(2);

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = ActionClip.EachAlone(DoubleClip, "vimor_doubleclutch_right", ScoopClip, TripleClip),
    };

    /// <summary>The user's layup goes in, and he feels it in his hands.</summary>
    public bool vimorSuccessEffect;

    public override ID charBehavID => ID.VimorDoubleClutch;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour()
        => mayUseBall && distanceBetweenCharacterAndRim <= Define.RIM_DISTANCE && !Stage.Current.IsBehideRim(position);

    public override void ProcessSingleBehaviour()
    {
        BeginLayup();
        Resolve(state);
        Announce();
        animationInventory.Reset();
    }

    public override void ProcessMultiBehaviour()
    {
        BeginLayup();
        UIStatisticInfo.Text($"{state.motionstate}   ", CalculateProbability());
        AnnounceAndAwaitEcho();
        DisableInputForClip();
    }

    public override void Resolve(CharacterState record)
    {
        float percent = CalculateProbability();
        bool goalIn = RollGoal(percent);
        ShowChance(record.motionstate, percent);
        if (BallAnimation.Find(BallBehaviour.Type.LAYUP, (int)stat.level, rim.Position, goalIn, percent) is { } flight)
        {
            float ballOutAt = TimeOf(record, CharAnimEvents.ballOut);
            SendDecidedShot(BallBehaviour.Type.LAYUP, flight, flight.goalIn, ballOutAt, rim.Position);
            vimorSuccessEffect = goalIn && character == Character.user;
        }
    }

    /// <summary>A copy keeps the stretch of its record until it knows of the shot.</summary>
    public override Vec3? GetRootAnimScale()
        => server || FindReceivedFlight(charBehavID) is not null ? CalculateScaleValue() : state.rootAnimScale;

    public override void OnAnimEvent(string evt)
    {
        if (evt == CharAnimEvents.ballOut && server && vimorSuccessEffect)
        {
            ShakeHands();
        }
    }

    public override void OnAnimEnd(string animState)
        => _ = server ? CeremonyOnAnimEnd() || Try(ID.CharacterMove) : DefaultAnimEnd(animState);

    /// <summary>Who has spiked the ball knocks the shooter out of the air, too.</summary>
    public override void OnCharacterCollision(Character other)
    {
        if (server && ball.state.charBehaviour == ID.VimorVolleyballBlocking
            && ball.state.charanim switch
            {
                SpikeClip => other.state.success,
                $"{SpikeClip}_01" or $"{SpikeClip}_02" => true,
                _ => false,
            }
            && other.CurAnimEvent(CharAnimEvents.ballIn) is { } hit && GameTime.local >= other.state.time + hit.time)
        {
            skill.GetZanraBehaviour<FalldownAir>()?.StartFalldownAir();
        }
    }

    /// <summary>The clip for a stick. Its sides are the court's, not those of the way to the rim.</summary>
    private static string ClipFor(Vector3 stick)
        => (stick.X == 0 ? 0 : VectorEx.SignedAngle(Vector3.UnitZ, stick)) switch
        {
            >= 35 and <= 165 => TripleClip,
            >= -165 and <= -35 => DoubleClip,
            _ => ScoopClip,
        };

    /// <summary>Only the way across the floor is stretched, so the flight's height plays no part.</summary>
    private Vector3 CalculateScaleValue()
        => animationInventory.CalcScaleValue(FindDestination(), s_stretch, AnimationInventory.ScaleOption.XZ, true);

    /// <summary>The place over which the ball leaves the hand.</summary>
    private Vector3 FindDestination()
    {
        float distance = distanceBetweenCharacterAndRim;
        float gap = Define.IsInNearLayupDist(distance)
            ? Define.VIMORDOUBLECLUTCH_SCALE_NEAR_DIST
            : Define.VIMORDOUBLECLUTCH_SCALE_FAR_DIST;
        return distance > gap ? Stage.Current.GetLinealToRim(position.YZero(), gap) : position;
    }

    private void BeginLayup()
    {
        vimorSuccessEffect = false;
        animationInventory.SetCategory(ClipFor(moveInput));
        BeginSpecialMove(null);
    }
}
