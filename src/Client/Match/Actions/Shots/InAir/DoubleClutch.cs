using System.Numerics;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>A layup that ducks under the block and comes up beside the rim. Unless it is blocked, it scores.</summary>
public class DoubleClutch : CharacterBehaviour
{
    private const string Left = "doubleclutch_left";
    private const string Right = "doubleclutch_right";
    private const float LockSeconds = 0.15f;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = [new(Left, Left), new(Right, Right)],
    };

    public bool turnaround;

    /// <summary>The clip of the last start in a network match.</summary>
    public string? vimorname;

    /// <summary>A place half a metre in front of the rim, as of the last start in a network match.</summary>
    public Vector3 rim_position;

    public Cheat cheat;

    private BallAnimation? _flight;

    /// <summary>For testing: the chance by which the flight is chosen.</summary>
    public enum Cheat
    {
        None = 0,
        Fail = 1,
        Success = 2,
    }

    public override ID charBehavID => ID.DoubleClutch;

    public override bool GrowsFrom(ID action) => action == ID.Layup;

    public override ActionClips clips => s_clips;

    public bool forceToSuccess => true;

    public override bool CanBehaviour()
    {
        if (!server || !ownsBall || stat.isHeldBack || moveInput == Vector3.Zero)
        {
            return false;
        }

        character.m_fStartShootingTime = GameTime.local;
        return true;
    }

    /// <summary>The chance in percent, which only decides how cleanly the ball goes in.</summary>
    public virtual float GetShootPercent() => ShootPercentWith(Mentor.DoubleclutchshotPrb, Mentor.DoubleclutchshotAbs);

    public override void ProcessSingleBehaviour()
    {
        DisableInputForSeconds(LockSeconds);
        _flight = FindFlight(out float percent);
        if (_flight is not null)
        {
            BeginClutch(position.YZero(), percent);
            Announce();
            Resolve(state);
        }
    }

    public override void ProcessMultiBehaviour()
    {
        BeginClutch(position, GetShootPercent());
        vimorname = state.motionstate;
        rim_position = rim.Position - new Vector3(0, 0, 0.5f);

        // Alone among the shots, this one reports its ball as the clip has it, not on the court.
        Vector3 release = EventOf(state, CharAnimEvents.ballOut)?.ballPositionAnimSpace ?? Vector3.Zero;
        AnnounceShot(release, GetWorldPosWithScale(position, release, state.yaw, Vector3.One));
    }

    public override void Resolve(CharacterState record)
    {
        // In single play the start has looked already, because without a flight it does not begin.
        if ((GameModeHelper.singlePlay ? _flight : FindFlight(out _)) is { } flight)
        {
            SendDecidedShot(
                BallBehaviour.Type.LAYUP,
                flight,
                flight.goalIn,
                ballOutAt: TimeOf(record, CharAnimEvents.ballOut),
                ballOutPosition: PointOf(record, ShotPoint.Hand));
        }
    }

    public override Vec3? GetRootAnimScale()
        => animationInventory.CalcScaleValue(rim.Position, Vector3.One, AnimationInventory.ScaleOption.YZ, true);

    public override void OnAnimEnd(string animState) => _ = !server || CeremonyOnAnimEnd() || KeepOrRunOn();

    private BallAnimation? FindFlight(out float percent)
    {
        percent = cheat switch
        {
            Cheat.Success => 100,
            Cheat.Fail => 0,
            _ => GetShootPercent(),
        };
        return BallAnimation.Find(BallBehaviour.Type.LAYUP, (int)stat.level, position, forceToSuccess, percent);
    }

    private void BeginClutch(Vector3 place, float percent)
    {
        animationInventory.SetCategory(position.X > rim.Position.X ? Right : Left);
        BeginClip(place, animationInventory.CalcYaw(rim.Position), animationInventory.name);
        state.rootAnimScale = GetRootAnimScale();
        state.shootpercent = percent;
        state.collision = false;
    }
}
