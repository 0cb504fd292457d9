using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Where the body is seen off the player's place: still coming down, or making room for another one.</content>
public sealed partial class CharacterPosition
{
    /// <summary>How fast the body comes down, in metres a second.</summary>
    private const float LandingSpeed = 3f;

    /// <summary>No clip comes down faster than so many metres a second.</summary>
    private const float FastestFall = 9f;

    /// <summary>A smaller step down is not seen.</summary>
    private const float SmallStep = 0.03f;

    /// <summary>Two bodies that are nearer than so many metres are seen inside each other.</summary>
    private const float BodyWidth = 0.55f;

    /// <summary>How fast the body makes room and comes back, in metres a second.</summary>
    private const float GivingWaySpeed = 1.5f;

    /// <summary>Nobody runs so many metres a second: who is faster has been put somewhere.</summary>
    private const float FastestRun = 11f;

    /// <summary>Whoever is put further away than so many metres is not seen to go there.</summary>
    private const float LongestPush = 1f;

    /// <summary>How far the body is beside its place.</summary>
    private Vector3 _bodyAside;

    /// <summary>How far the body still is above its place.</summary>
    private float _bodyHeight;

    /// <summary>The player is on the floor at once; his body takes a moment longer.</summary>
    private void BreakOffJump(float height)
    {
        if (height > SmallStep)
        {
            _bodyHeight = height;
        }
    }

    /// <summary>
    /// An action that begins on the floor may follow one in the air: a shot a rebound, a pivot a fake.
    /// </summary>
    private void NoteFall(float drop, float deltaTime)
    {
        if (drop > FastestFall * deltaTime)
        {
            BreakOffJump(MathF.Max(_bodyHeight, drop));
        }
    }

    /// <summary>
    /// Whoever is pushed out of another, or turned in the middle of a clip, is somewhere else at once. His body gets
    /// there after him: this frame it only goes as far as in the one before.
    /// </summary>
    private void NoteLeap(Vector3 way, float usual, float deltaTime)
    {
        way = way.YZero();
        float length = way.Length();
        if (length > FastestRun * deltaTime && length < LongestPush)
        {
            _bodyAside -= way * (1 - Math.Min(1, usual / length));
        }
    }

    private void PlaceBody(float deltaTime)
    {
        Vector3 room = RoomFromOthers();
        if ((_bodyHeight > 0f || _bodyAside != room) && character.model.OrNull() is { } body)
        {
            _bodyHeight = MathF.Max(0f, _bodyHeight - (LandingSpeed * deltaTime));
            _bodyAside = Approach.Straight(_bodyAside, room, GivingWaySpeed * deltaTime);
            body.Transform.LocalPosition = VectorEx.WorldToLocalVector(fCuryaw, _bodyAside) with { Y = _bodyHeight };
        }
    }

    /// <summary>
    /// How far the body of a player with nothing to do gives way. Jumpers pass through each other and come down in one
    /// spot, and no rule parts them again.
    /// </summary>
    private Vector3 RoomFromOthers()
    {
        Vector3 room = Vector3.Zero;
        if (!character.m_bOnCollide || !HasNothingToDo(character))
        {
            return room;
        }

        foreach (Character other in Character.GetAll())
        {
            Vector3 away = -WayTo(other);
            float overlap = BodyWidth - away.Length();
            if (other != character && overlap > 0f)
            {
                away = away == Vector3.Zero ? Vector3.UnitX * character.charID.CompareTo(other.charID) : away;
                room += VectorEx.Normalize(away) * overlap * (HasNothingToDo(other) ? 0.5f : 1f);
            }
        }

        return room;

        static bool HasNothingToDo(Character player)
            => player.state.behaviour is CharacterBehaviour.ID.CharacterMove or CharacterBehaviour.ID.ResultMove;
    }
}
