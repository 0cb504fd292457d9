using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Deciding what comes of an action, from its record alone.</content>
public abstract partial class CharacterBehaviour
{
    /// <summary>How the action's shot is decided, if it is one that is rolled shortly before the release.</summary>
    protected virtual DeferredShot? deferredShot => null;

    /// <summary>
    /// What of the outcome the player's own client decides. A match server takes everything else out of his record before it
    /// is resolved.
    /// </summary>
    public virtual OwnersWord ownersWord => OwnersWord.None;

    /// <summary>
    /// Rolls what comes of the action and asks the ball's authority for it. The single-play start calls this with its
    /// own state. A match server calls it once for each record that arrives, on its copy of the player, after it has
    /// put that copy where the record says. No start has run there: read the record, the players and the ball, and
    /// nothing that a start leaves in the action or its inventory. Times count from now; the record's own mean nothing
    /// there.
    /// </summary>
    public virtual void Resolve(CharacterState record)
    {
        if (deferredShot is { } shot)
        {
            RequestDeferredShot(record, shot);
        }
    }

    /// <summary>An event of the clip that a record plays, or none.</summary>
    protected CharacterAnimation.Event? EventOf(CharacterState record, string evtName)
        => AnimEvent(string.IsNullOrEmpty(record.motionstate) ? record.charanim : record.motionstate, evtName);

    /// <summary>Seconds from the start of a record's clip to an event, 0 without one.</summary>
    protected float SecondsTo(CharacterState record, string evtName) => EventOf(record, evtName)?.time ?? 0;

    /// <summary>When an event comes, on the match clock, if the record's clip begins now.</summary>
    protected float TimeOf(CharacterState record, string evtName) => GameTime.local + SecondsTo(record, evtName);

    /// <summary>
    /// Where the ball is at an event of a record's clip, as the record places, turns and stretches it.
    /// </summary>
    protected Vector3 BallAt(CharacterState record, string evtName)
        => VectorEx.LocalToWorldPoint(
            FloorOf(record),
            record.yaw,
            EventOf(record, evtName)?.ballPositionAnimSpaceWithScale(ScaleOf(record)) ?? Vector3.Zero);

    /// <summary>
    /// Where the player is at an event of a record's clip, as the record places, turns and stretches it.
    /// </summary>
    protected Vector3 RootAt(CharacterState record, string evtName)
        => GetWorldPosWithScale(
            FloorOf(record), EventOf(record, evtName)?.rootPosition ?? Vector3.Zero, record.yaw, ScaleOf(record));

    /// <summary>A place of the shot that a record plays.</summary>
    protected Vector3 PointOf(CharacterState record, ShotPoint point) => point switch
    {
        ShotPoint.Hand when EventOf(record, CharAnimEvents.ballOut) is { } release
            => AnimationInventory.HandInWorld(release, FloorOf(record), record.yaw, ScaleOf(record)),
        ShotPoint.Jump
            => RootAt(record, EventOf(record, CharAnimEvents.jump) is null ? CharAnimEvents.ballOut : CharAnimEvents.jump),
        _ => FloorOf(record),
    };

    /// <summary>
    /// The nearest place within the area that the character may move in, whatever the three-point line says.
    /// </summary>
    protected Vector3 OnCourt(Vector3 place) => Stage.Current.ZBoundStage(character, place, false, false);

    /// <summary>
    /// The chance of the action's shot in percent, with the two modifiers that are meant for this very shot.
    /// </summary>
    protected float ShootPercentWith(MentorBehaviour.ID prb, MentorBehaviour.ID abs)
        => stat.GetShootPercent(
            charBehavID, character.GetApplySpecificStat(prb, 0), character.GetApplySpecificStat(abs, 0));

    /// <summary>Hands a record's shot to the ball, to be rolled shortly before the release.</summary>
    protected void RequestDeferredShot(CharacterState record, DeferredShot shot)
    {
        ShootRequest request = new(
            shot.Flight,
            ballOutTime: SecondsTo(record, CharAnimEvents.ballOut),
            isThreePoint: CountsThree(record, shot),
            ballOutPosition: PointOf(record, shot, shot.Release),
            cancelTime: shot.HasCancelTime ? SecondsTo(record, CharAnimEvents.cancel) : 0);
        SendShootRequest(shouldWait: true, request, new BallAnimationSearch(PointOf(record, shot, shot.Search)));
    }

    /// <summary>Whether the shot that a record plays is worth three points.</summary>
    protected bool CountsThree(CharacterState record, DeferredShot shot)
    {
        if (shot.IsAlwaysThree || shot.ThreePointFrom is not { } from)
        {
            return shot.IsAlwaysThree;
        }

        Vector3 place = PointOf(record, shot, from);
        return shot.AsksLineByRay
            ? !Stage.Current.ZInsideThreePointLine(character, place)
            : !Stage.Current.IsInsideThreePointLine(place);
    }

    /// <summary>Hands a record's dunk to the ball at once, and answers its flight; none if the ball stays.</summary>
    /// <param name="record">The dunk.</param>
    /// <param name="goalIn">It has been rolled to go in.</param>
    /// <param name="percent">The chance that it had.</param>
    /// <param name="isLooseAtOnce">A miss is anybody's from the moment at which it leaves the hands.</param>
    protected BallAnimation? RequestDunk(CharacterState record, bool goalIn, float percent, bool isLooseAtOnce = false)
    {
        Vector3 target = rim.Position;
        if (BallAnimation.Find(BallBehaviour.Type.DUNK, (int)stat.level, target, goalIn, percent) is not { } flight)
        {
            Log.Error($"There is no flight for a dunk that {(goalIn ? "scores" : "misses")}: the ball stays.");
            return null;
        }

        float ballOutAt = TimeOf(record, CharAnimEvents.ballOut);
        SendDecidedShot(
            BallBehaviour.Type.DUNK, flight, flight.goalIn, ballOutAt, target, isLooseAtOnce: isLooseAtOnce);
        return flight;
    }

    private Vector3 PointOf(CharacterState record, DeferredShot shot, ShotPoint point)
        => shot.StaysOnCourt && point != ShotPoint.Feet ? OnCourt(PointOf(record, point)) : PointOf(record, point);

    private static Vector3 FloorOf(CharacterState record) => record.position.OrZero().YZero();

    private static Vector3 ScaleOf(CharacterState record) => record.rootAnimScale ?? Vector3.One;
}
