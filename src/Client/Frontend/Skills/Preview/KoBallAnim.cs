using System.Numerics;
using Zanra;

/// <summary>
/// A throw of the ball for the lobby: where it is and how it is turned over time, and what happens on the way. Times
/// are seconds from the throw.
/// </summary>
public sealed partial class KoBallAnim
{
    public const float TAP_LENGTH = 0.1f;

    /// <summary>A ball that falls through this height can be rebounded.</summary>
    public const float REBOUND_HEIGHT = 3.05f;

    /// <summary>The floor point about which every sector is laid out.</summary>
    public static readonly Vector3 shootArcCenter = new(0, 0, 12);

    /// <summary>How far from its own start a flight of the match may be thrown: in degrees, and in metres.</summary>
    private const float SectorOfFlight = 24;
    private const float ReachOfFlight = 1;

    public string name = "";
    public Type type;

    /// <summary>
    /// The middle of the sector from which it may be thrown, in degrees; 0 looks from the court at the rim.
    /// </summary>
    public float shootArcYaw;
    public float shootArcAngle = 360;
    public float shootArcRadiusMin;
    public float shootArcRadiusMax = 20;

    /// <summary>The chances in percent that it stands for.</summary>
    public float goalInPercentMin;
    public float goalInPercentMax = 100;

    /// <summary>How the recorded throw began.</summary>
    public float velocity;
    public Quaternion rotation = Quaternion.Identity;
    public Vector3 torque;

    private readonly KoVector3Curve _posCurve = new();
    private readonly KoQuaternionCurve _rotCurve = new();
    private readonly List<Event> _events = [];

    /// <summary>The match's flight that it shows, until somebody looks at its curves.</summary>
    private BallAnimation? _flight;

    public KoBallAnim()
    {
    }

    /// <summary>Shows one of the match's flights.</summary>
    internal KoBallAnim(BallAnimation flight, Type type)
    {
        (_flight, name, this.type) = (flight, flight.name, type);
        (goalInPercentMin, goalInPercentMax) = (flight.goalInPercentMin, flight.goalInPercentMax);
    }

    public enum Type
    {
        RANGE_SHOOT = 0,
        DUNK = 1,
        LAYUP = 2,
        JUMPBALL = 3,
        PASS_CHEST = 4,
        PASS_BOUND = 5,
        PASS_OVERHEAD = 6,
        PASS_ALLEYOOP = 7,
        PASS_SHORT = 8,
        REBOUND = 9,
        CHIPOUT = 10,
    }

    public KoVector3Curve posCurve => Unpacked()._posCurve;

    public KoQuaternionCurve rotCurve => Unpacked()._rotCurve;

    /// <summary>What happens on the way.</summary>
    public List<Event> events => Unpacked()._events;

    public float duration => posCurve.duration;

    public Vector3 startPosition
        => _flight is { } flight ? flight.startPosition + ShiftOf(flight) : posCurve.Evaluate(0);

    public bool goalIn => _flight?.goalIn ?? FindEvent(BallAnimation.Event.GoalIn) is not null;

    /// <summary>Whether it may be thrown from a place.</summary>
    public bool InsideShootArc(Vector3 position)
    {
        if (_flight is { } flight)
        {
            LayOut(flight);
        }

        Vector3 local = KoVectorEx.Y_Zero(KoVectorEx.WorldToLocalPoint(shootArcCenter, 180, position));
        return MathF.Abs(KoVectorEx.SignedAngle(KoVectorEx.FromYaw(shootArcYaw), local)) <= shootArcAngle / 2
            && local.Length() >= shootArcRadiusMin && local.Length() <= shootArcRadiusMax;
    }

    public Vector3 GetPosition(float time) => posCurve.Evaluate(time);

    /// <summary>The position at a share of the flight from 0 to 1.</summary>
    public Vector3 GetPositionByNormalized(float share) => GetPosition(duration * Math.Clamp(share, 0, 1));

    public Quaternion GetRotation(float time) => rotCurve.Evaluate(time);

    /// <summary>The rotation at a share of the flight from 0 to 1.</summary>
    public Quaternion GetRotationByNormalized(float share) => GetRotation(duration * Math.Clamp(share, 0, 1));

    public Vector3[] GetKeyValues() => posCurve.GetKeyValues();

    /// <summary>Forgets the flight; the events stay.</summary>
    public void ClearKeys()
    {
        posCurve.ClearKeys();
        rotCurve.ClearKeys();
    }

    public int AddKey(float time, Sideline.Transform transform)
        => AddKey(time, transform.LocalPosition, transform.LocalRotation);

    public int AddKey(float time, Vector3 position, Quaternion rotation)
    {
        posCurve.AddKey(time, position);
        return rotCurve.AddKey(time, rotation);
    }

    /// <summary>Passes were recorded far from any court. Here they begin in its middle.</summary>
    private static Vector3 ShiftOf(BallAnimation flight) => flight.isPass
        ? new Vector3(0, 0, shootArcCenter.Z / 2) - KoVectorEx.Y_Zero(flight.startPosition)
        : Vector3.Zero;

    private void LayOut(BallAnimation flight)
    {
        Vector3 way = KoVectorEx.Y_Zero(shootArcCenter - flight.startPosition);
        (shootArcYaw, shootArcAngle) = (KoVectorEx.Yaw(way), SectorOfFlight);
        (shootArcRadiusMin, shootArcRadiusMax) = (way.Length() - ReachOfFlight, way.Length() + ReachOfFlight);
    }

    private KoBallAnim Unpacked()
    {
        if (_flight is not { } flight)
        {
            return this;
        }

        _flight = null;
        LayOut(flight);
        Vector3 shift = ShiftOf(flight);
        foreach ((float time, Vector3 value) in flight.positionCurve.times!.Zip(flight.positionCurve.values!))
        {
            _posCurve.AddKey(time, value + shift);
        }

        foreach ((float time, Vector4 value) in flight.rotationCurve.times!.Zip(flight.rotationCurve.values!))
        {
            _rotCurve.AddKey(time, value);
        }

        _events.AddRange(flight.events.Select(moment => new Event(moment.time, moment.name)));
        if (flight.isPass)
        {
            LetFall();
        }

        return this;
    }

    /// <summary>Nobody catches a pass here: it falls to the floor and jumps on.</summary>
    private void LetFall()
    {
        const float Step = 1 / 30f;
        const float Seconds = 2;
        const float Bounce = 0.75f;
        float end = _posCurve.duration;
        Vector3 place = _posCurve.Evaluate(end);
        Vector3 velocity = (place - _posCurve.Evaluate(end - Step)) / Step;
        for (float time = end + Step; time < end + Seconds; time += Step)
        {
            velocity.Y -= Ballistics.Gravity * Step;
            place += velocity * Step;
            if (place.Y < BallMeasures.Radius)
            {
                place.Y = BallMeasures.Radius;
                velocity.Y *= -Bounce;
                _events.Add(new Event(time, BallAnimation.Event.GroundCollision));
            }

            _posCurve.AddKey(time, place);
        }
    }
}
