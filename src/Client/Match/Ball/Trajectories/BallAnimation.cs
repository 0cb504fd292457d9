using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// A recorded flight of the ball: where it is and how it is turned over time, and what happens on the way.
/// One object serves every flight that uses it. Times are seconds from the start of the flight.
/// </summary>
public sealed partial class BallAnimation : IAsset
{
    /// <summary>The name by which ball states ask for this flight.</summary>
    public string name = "";

    /// <summary>The lowest level that may use this flight.</summary>
    public int level = 1;

    public BallBehaviour.Type type;

    /// <summary>The court cells whose search offers this flight, with its weight there.</summary>
    public Stage.GroupStruct[] group = new Stage.GroupStruct[1];

    private Vector3CurveNew? _positionCurve;
    private QuaternionCurveNew? _rotationCurve;
    private Vector3CurveNew? _netPushCurve;
    private List<Event>? _events;
    private BundleItem _source;
    private int _eventsPlace;
    private int _curvesPlace;
    private bool _isPacked;
    private bool _isPackedGoal;
    private float _duration;
    private Event? collisionEvent;

    /// <summary>What happens on the way, in the order of time.</summary>
    public List<Event> events
    {
        get => _events ??= _eventsPlace == 0
            ? []
            : FlightFormat.ReadMoments(_source.Read(_eventsPlace, _curvesPlace - _eventsPlace).Span);
        set => _events = value;
    }

    /// <summary>Ball position in the world.</summary>
    public Vector3CurveNew positionCurve
    {
        get => Unpacked()._positionCurve ??= new Vector3CurveNew();
        set => _positionCurve = value;
    }

    /// <summary>How the ball is turned.</summary>
    public QuaternionCurveNew rotationCurve
    {
        get => Unpacked()._rotationCurve ??= new QuaternionCurveNew();
        set => _rotationCurve = value;
    }

    /// <summary>How hard the ball presses on the net, in newtons.</summary>
    public Vector3CurveNew netPushCurve
    {
        get => Unpacked()._netPushCurve ??= new Vector3CurveNew();
        set => _netPushCurve = value;
    }

    /// <summary>The time of the last position.</summary>
    public float duration
    {
        get
        {
            if (_duration == 0)
            {
                _duration = positionCurve.duration;
            }

            return _duration;
        }
    }

    /// <summary>From the first place to the last, seen from above.</summary>
    public float distance => VectorEx.DistanceYZero(GetPosition(0), GetPosition(duration));

    public Vector3 startPosition => positionCurve.Evaluate(0);

    // Asked of thousands of flights for every shot.
    public bool goalIn => _events is null ? _isPackedGoal : FindEvent(Event.GoalIn) != null;

    public bool isPass => type is >= BallBehaviour.Type.PASS_CHEST and <= BallBehaviour.Type.PASS_BASEBALL;

    /// <summary>Whether the game draws the way from the hand to the first touch itself, as a parabola.</summary>
    public bool leavesOnParabola => type is
        BallBehaviour.Type.RANGE_SHOOT
        or BallBehaviour.Type.DUNK
        or BallBehaviour.Type.LAYUP
        or BallBehaviour.Type.JUMPBALL
        or BallBehaviour.Type.HIGH_SHOT
        or BallBehaviour.Type.NEAR_SHOT
        or BallBehaviour.Type.LAYUP_NEAR;

    public Vector3 GetPosition(float time) => positionCurve.Evaluate(time);

    public Quaternion GetRotation(float time) => Quaternion.Normalize(rotationCurve.Evaluate(time));

    /// <summary>The position at a share of the flight from 0 to 1.</summary>
    public Vector3 GetPositionByNormalized(float t) => GetPosition(duration * Math.Clamp(t, 0, 1));

    /// <summary>The rotation at a share of the flight from 0 to 1.</summary>
    public Quaternion GetRotationByNormalized(float t) => GetRotation(duration * Math.Clamp(t, 0, 1));

    /// <summary>
    /// The flight from the hand that really lets the ball go: it joins the recorded path at the first touch of rim,
    /// net or floor. A chip-out keeps the shift to its end.
    /// </summary>
    public Vector3 GetShootBallPosition(float time, Vector3 startPosition)
    {
        Vector3 recorded = GetPosition(time);
        Vector3 offset = startPosition - this.startPosition;
        if (type == BallBehaviour.Type.CHIPOUT)
        {
            return recorded + offset;
        }

        collisionEvent ??= GetFirstCollisionEvent();
        float joins = collisionEvent?.time ?? 0;
        float progress = joins > 0 ? Math.Clamp(time / joins, 0, 1) : 1;
        return recorded + (offset * (1 - progress));
    }

    /// <summary>The recorded spin, turned to the direction from which the ball really comes.</summary>
    public Quaternion GetShootBallRotation(float time, Vector3 startPosition, Vector3 rim)
    {
        Vector3 recorded = (this.startPosition - rim).YZero();
        Vector3 real = (startPosition - rim).YZero();
        float yaw = VectorEx.SignedAngle(recorded, real, Vector3.UnitY);
        return QuaternionEx.Euler(0, yaw, 0) * GetRotation(time);
    }

    /// <summary>How hard the ball presses on the net at a time, in newtons.</summary>
    public Vector3 GetNetPush(float time)
        => netPushCurve is { IsEmpty: false } pushes && time >= pushes.times![0] && time <= pushes.duration
            ? pushes.Evaluate(time)
            : Vector3.Zero;

    /// <summary>The position's own values, which nobody may change.</summary>
    public Vector3[]? GetKeyValues() => positionCurve.GetKeyValues();

    /// <summary>The position's own times, which nobody may change.</summary>
    public float[]? GetKeyTime() => positionCurve.GetKeyTimes();

    /// <summary>Says where events and curves lie in a bundle, to be read when they are needed.</summary>
    internal void SetPacked(BundleItem source, int eventsPlace, int curvesPlace, bool isGoal)
    {
        (_source, _eventsPlace, _curvesPlace) = (source, eventsPlace, curvesPlace);
        (_isPacked, _isPackedGoal) = (true, isGoal);
    }

    private BallAnimation Unpacked()
    {
        if (_isPacked)
        {
            _isPacked = false;
            FlightFormat.ReadCurves(_source.Read(_curvesPlace, _source.Length - _curvesPlace), this);
        }

        return this;
    }
}
