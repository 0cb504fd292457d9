using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Sliding around whoever is in the way.</content>
public sealed partial class CharacterPosition
{
    /// <summary>Scripts may choose the older way around, which minds only who is touched already.</summary>
    public static bool bUseOldCollisionMove;

    /// <summary>How far inside the baseline a way around begins, in metres.</summary>
    private const float BaselineMargin = 0.01f;

    /// <summary>Who boxes out takes the whole room of his body, and sees the others so.</summary>
    private float BodyScale => State.behaviour is ID.Boxout or ID.StuckBoxOut ? 1 : Define.COLLISION_SCALE;

    public Vector3 CircleMoveCollision(
        Vector3 target, IList<Character> colliders, Character? collider, bool _predictOnly)
        => bUseOldCollisionMove ? CircleAroundTouched(target, collider) : CircleMoveCollisionNew(target, _predictOnly);

    /// <summary>
    /// The place that a step to a target leads to around the others. With <paramref name="_predictOnly"/> it is the
    /// step instead, and nobody is told.
    /// </summary>
    public Vector3 CircleMoveCollisionNew(Vector3 target, bool _predictOnly)
    {
        Vector3 here = character.position;
        Vector3 move = (target - InsideBaseline(here)).YZero();
        if (move == Vector3.Zero)
        {
            return target.YZero();
        }

        Character? first = FirstInWay(move, target);
        character.m_bOnColMove = first is not null;
        if (first is not null)
        {
            move = StopShortOfOthers(Deflect(move, WayTo(first), first.radius), target, first);
        }

        if (_predictOnly)
        {
            return move;
        }

        Vector3 place = AimAt(move, target);
        if (character.m_bOnColMove)
        {
            character.SendCollisionMovePacket(place);
        }
        else
        {
            MoveOn();
        }

        return place;
    }

    /// <summary>A step toward a target, or out of somebody whom the last steps have led into.</summary>
    public Vector3 DraftCollision(Vector3 target)
    {
        const float LongestStep = 9;
        Vector3 here = character.position;
        if (here == target)
        {
            return target;
        }

        Vector3 move = target - here;
        foreach (Character other in Character.GetAll())
        {
            float apart = VectorEx.DistanceYZero(character.m_vNewPos, other.m_vNewPos);
            float room = (character.radius + other.radius) * Define.COLLISION_SCALE;
            if (other.charID != character.charID && apart < room)
            {
                float closing = MathF.Max(0, VectorEx.DistanceYZero(character.m_vOldPos, other.m_vOldPos) - apart);
                move = VectorEx.Normalize(-WayTo(other)) * MathF.Min(room - apart, closing + LongestStep)
                    * PushBackScale;
                character.m_bOnColMove = true;
                break;
            }
        }

        character.SendCollisionMovePacket(here);
        return (here + move).YZero();
    }

    /// <summary>1 when a direction lies to the right of another as seen from above, -1 to the left, else 0.</summary>
    public int AngleDir(Vector3 fwd, Vector3 targetDir, Vector3 up)
        => Vector3.Dot(Vector3.Cross(fwd, targetDir), up) switch
        {
            > 0 => 1,
            < 0 => -1,
            _ => 0,
        };

    /// <summary>The turn to the right from one direction to another, in degrees below 360.</summary>
    public float ContAngle(Vector3 fwd, Vector3 targetDir)
    {
        float angle = VectorEx.Angle2(fwd, targetDir);
        return AngleDir(fwd, targetDir, Vector3.UnitY) != -1 ? angle : 360 - angle > 359.9999f ? -angle : 360 - angle;
    }

    private static Vector3 InsideBaseline(Vector3 place)
        => place.Z >= Define.fGROUND_MAX_Z ? place with { Z = Define.fGROUND_MAX_Z - BaselineMargin } : place;

    /// <summary>
    /// Takes out of a move what leads into somebody. Who heads for his very middle steps somewhere else.
    /// </summary>
    private static Vector3 Deflect(Vector3 move, Vector3 toOther, float radius)
    {
        float along = Vector3.Dot(move, toOther);
        if (along <= 0)
        {
            return move;
        }

        Vector3 aside = move - (toOther * (along / toOther.LengthSquared()));
        return aside.LengthSquared() >= 1e-10f ? aside : new Vector3(MathF.Cos(along), 0, MathF.Sin(along)) * radius;
    }

    private float RoomWith(Character other) => (character.radius + other.radius) * BodyScale;

    private Character? FirstInWay(Vector3 move, Vector3 target)
    {
        foreach (Character other in Character.GetAll())
        {
            Vector3 way = WayTo(other);
            if (other != character && Vector3.Dot(move, way) > 0
                && MathF.Min(way.Length(), VectorEx.DistanceYZero(other.position, target)) <= RoomWith(other))
            {
                return other;
            }
        }

        return null;
    }

    private Vector3 StopShortOfOthers(Vector3 move, Vector3 target, Character first)
    {
        foreach (Character other in Character.GetAll())
        {
            if (other == character || other == first
                || VectorEx.DistanceYZero(other.position, target) > RoomWith(other))
            {
                continue;
            }

            Vector3 direction = VectorEx.Normalize(move);
            float free = Vector3.Dot(direction, WayTo(other)) - (RoomWith(other) / MathF.Sqrt(2));
            if (free <= 0)
            {
                return Vector3.Zero;
            }

            move = direction * free;
        }

        return move;
    }

    private Vector3 CircleAroundTouched(Vector3 target, Character? collider)
    {
        Transform.Position = InsideBaseline(character.position);
        Vector3 move = (target - character.position).YZero();
        float scale = collider is null ? BodyScale : Define.COLLISION_SCALE;
        Character? touched = collider is null
            ? Character.GetAll().Find(other => other != character && Touches(other))
            : Touches(collider) ? collider : null;
        character.m_bOnColMove = touched is not null;
        Vector3 place = AimAt(touched is null ? move : Deflect(move, WayTo(touched), touched.radius * scale), target);
        if (collider is null && touched is not null)
        {
            character.SendCollisionMovePacket(place);
        }
        else
        {
            MoveOn();
        }

        return place;

        bool Touches(Character other) => WayTo(other).Length() < (character.radius + other.radius) * scale;
    }

    /// <summary>Makes the end of a move the state's target, at the height of the one wanted.</summary>
    private Vector3 AimAt(Vector3 move, Vector3 target)
    {
        Vector3 place = (character.position + move) with { Y = target.Y };
        State.targetPosition = place;
        return place;
    }

    /// <summary>Lets a player whose way is free head for where his input leads.</summary>
    private void MoveOn()
    {
        if (character.server && State.behaviour is ID.CharacterMove or ID.AutoDefstance or ID.Dribble)
        {
            Start(State.behaviour);
        }
    }
}
