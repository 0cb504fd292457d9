using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// Where the body is seen. By the rules a player is pushed, stopped and turned from one frame to the next; his body
/// comes after him as a body can.
/// </content>
public sealed partial class CharacterPosition
{
    /// <summary>How fast the body comes down, in metres a second.</summary>
    private const float LandingSpeed = 3f;

    /// <summary>No clip comes down faster than so many metres a second.</summary>
    private const float FastestFall = 9f;

    /// <summary>A smaller step down is not seen.</summary>
    private const float SmallStep = 0.03f;

    /// <summary>Nobody runs so many metres a second: who is faster has been put somewhere.</summary>
    private const float FastestRun = 11f;

    /// <summary>Whoever is put further away than so many metres is not seen to go there.</summary>
    private const float LongestPush = 2f;

    /// <summary>How far a body glides off its place, in metres, and how fast it makes up for that.</summary>
    private const float LongestGlide = 0.15f;
    private const float FastestReturn = 4f;
    private const float ReturnSeconds = 0.06f;

    /// <summary>Seconds in which a body has nearly turned to where the player faces.</summary>
    private const float TurnSeconds = 0.06f;

    /// <summary>What is not seen of being beside one's place, in metres, and of being turned, in degrees.</summary>
    private const float SmallGap = 0.002f;
    private const float SmallTurn = 0.1f;

    /// <summary>
    /// Metres a second by which legs can change a body's way at once, and what comes back of that in a second. One start
    /// or one stop is as quick as the rules have it; who is stopped in every other frame, because he rubs along another,
    /// glides.
    /// </summary>
    private const float LegPower = 13f;
    private const float LegRecovery = 25f;

    /// <summary>How far the body has to stand beside its place, so that no other stands in it.</summary>
    internal Vector3 room;

    /// <summary>Where the player was when his body last followed him; none once it has been placed with him.</summary>
    private Vector3? _bodyFrom;
    private Vector3 _bodyAside;
    private Vector3 _bodyVelocity;
    private float _legPowerSpent;

    /// <summary>How many degrees the body has turned further than the player.</summary>
    private float _bodyTurn;

    /// <summary>How far the body still is above its place.</summary>
    private float _bodyHeight;
    private bool _wasOnPlace;

    /// <summary>How far the body is beside its place.</summary>
    internal Vector3 bodyAside => _bodyAside;

    /// <summary>
    /// Where a point of the body is by the rules: in a body that stands where its player does and faces as he does.
    /// </summary>
    public Vector3 PointByTheRules(Vector3 point)
        => character.model.OrNull() is { } body ? Transform.ToWorld(body.Transform.ToLocal(point)) : point;

    /// <summary>The player is on the floor at once; his body takes a moment longer.</summary>
    private void BreakOffJump(float height)
    {
        if (height > SmallStep)
        {
            _bodyHeight = height;
        }
    }

    private void PlaceBodyAtOnce()
    {
        _bodyHeight = _bodyTurn = 0;
        _bodyAside = _bodyVelocity = Vector3.Zero;
        _bodyFrom = null;
        if (character.model.OrNull() is { } body)
        {
            body.Transform.LocalPosition = Vector3.Zero;
            body.Transform.LocalRotation = Quaternion.Identity;
        }
    }

    /// <summary>Has the body follow a step and a turn of the player.</summary>
    private void MoveBody(Vector3 way, float turn, float deltaTime)
    {
        if (deltaTime <= 0 || character.model.OrNull() is not { } body)
        {
            return;
        }

        // An action that begins on the floor may follow one in the air: a shot a rebound, a pivot a fake.
        if (-way.Y > FastestFall * deltaTime)
        {
            BreakOffJump(MathF.Max(_bodyHeight, -way.Y));
        }

        _bodyHeight = MathF.Max(0f, _bodyHeight - (LandingSpeed * deltaTime));
        FollowWay(way.YZero(), deltaTime);

        // A clip has its own turns, and the feet go with them.
        float behind = _bodyTurn - (FollowsClip ? 0 : turn);
        _bodyTurn = MathF.Abs(behind) < SmallTurn ? 0 : behind * MathF.Exp(-deltaTime / TurnSeconds);

        // Moving a body means to work out anew where its bones are.
        bool isOnPlace = _bodyHeight == 0 && _bodyTurn == 0 && _bodyAside == Vector3.Zero;
        if (!isOnPlace || !_wasOnPlace)
        {
            Vector3 place = VectorEx.WorldToLocalVector(fCuryaw, _bodyAside) with { Y = _bodyHeight };
            body.Transform.LocalPosition = place;
            body.Transform.LocalRotation =
                Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(_bodyTurn));
        }

        _wasOnPlace = isOnPlace;
    }

    private void FollowWay(Vector3 way, float deltaTime)
    {
        float length = way.Length();
        if (length > LongestPush)
        {
            _bodyAside = _bodyVelocity = Vector3.Zero;
            return;
        }

        Vector3 usual = _bodyVelocity * deltaTime;
        if (length > FastestRun * deltaTime)
        {
            // Pushed out of another, or turned in the middle of a clip.
            _bodyAside -= way - usual;
            way = usual;
        }

        Vector3 back = Approach.Straight(Vector3.Zero, (room - _bodyAside) / ReturnSeconds, FastestReturn);
        Vector3 wanted = (way / deltaTime) + back;
        _legPowerSpent = MathF.Max(0, _legPowerSpent - (LegRecovery * deltaTime));
        float power = MathF.Min(ACCELERATION * deltaTime, LegPower - _legPowerSpent);
        Vector3 velocity = Approach.Straight(_bodyVelocity, wanted, power);
        _legPowerSpent += Vector3.Distance(_bodyVelocity, velocity);
        _bodyVelocity = velocity;
        Vector3 aside = _bodyAside + (velocity * deltaTime) - way;
        float farthest = MathF.Max(LongestGlide, Vector3.Distance(_bodyAside, room));
        _bodyAside = Vector3.Distance(room, aside) < SmallGap ? room : Approach.Straight(room, aside, farthest);
    }
}
