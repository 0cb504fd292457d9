using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Where the defender runs by himself, and what he does with his arms.</content>
public partial class AutoDefstance
{
    /// <summary>Metres up to which the defender is steered in network play.</summary>
    public const float AUTOMOVE_DISTANCE = 4;

    /// <summary>Metres that the defender keeps in front of his man in single play.</summary>
    public const float SINGLE_AUTOMOVE_DISTANCE = 1.6f;

    /// <summary>Metres within which the defender does more than follow.</summary>
    public const float INTERFERE_RADIUS = 0;

    public const float INTERFERE_ANGLE = 90;

    /// <summary>Metres that the defender keeps from the spot below the rim.</summary>
    private const float RimClearance = 1;

    /// <summary>Metres from his goal within which the defender stands still.</summary>
    private const float Arrived = 0.1f;

    private const float InterfereSeconds = 0.5f;

    /// <summary>Seconds for which the hands stay up, whatever happens.</summary>
    public float interfereMaintain;

    public enum Mode
    {
        Chase = 0,
        Interfere = 1,
        Pushed = 2,
    }

    /// <summary>A frame of the stance in single play.</summary>
    public void UpdateState()
    {
        if (Character.GetByID(state.markTarget) is not { } target)
        {
            return;
        }

        if (state.autoMove)
        {
            ChaseMarkTarget();
        }

        Mode current = GetCurrentMode();
        if (current == Mode.Interfere && interfereMaintain > 0)
        {
            interfereMaintain -= Time.Delta;
        }
        else if (current != GetNextMode(target))
        {
            ChangeMotionstateOnly(GetAnimName(target.charID));
        }
    }

    /// <summary>
    /// Steers to the spot in front of the opponent; in network play to the end of the way that is laid.
    /// </summary>
    public void ChaseMarkTarget()
    {
        if (Character.GetByID(state.markTarget) is not { } target)
        {
            return;
        }

        if (GameModeHelper.singlePlay)
        {
            Steer(VelocityTo(GoalAt(target, SINGLE_AUTOMOVE_DISTANCE)));
        }
        else if (Vector3.Distance(position.YZero(), character.m_vDest) <= AUTOMOVE_DISTANCE)
        {
            Steer(VelocityTo(character.m_vDest));
        }
    }

    public Vector3 GetStartVelocity(uint targetCharID)
        => Character.GetByID(targetCharID) is { } target ? VelocityTo(GoalAt(target, AUTOMOVE_DISTANCE)) : Vector3.Zero;

    public Mode GetCurrentMode() => state.motionstate switch
    {
        InterfereClip => Mode.Interfere,
        PushedClip => Mode.Pushed,
        _ => Mode.Chase,
    };

    public Mode GetNextMode(Character targetChar)
    {
        float distance = VectorEx.DistanceYZero(position, targetChar.position);
        if (distance > INTERFERE_RADIUS)
        {
            return Mode.Chase;
        }

        if (distance <= character.radius + targetChar.radius + 0.1f && targetChar.CanPush())
        {
            return Mode.Pushed;
        }

        float toRim = VectorEx.Yaw(Stage.Current.ToRim(targetChar.position));
        return VectorEx.PointInArc(targetChar.position.YZero(), INTERFERE_RADIUS, INTERFERE_ANGLE, toRim, position)
            && state.velocity.OrZero() == Vector3.Zero && ball.owner == targetChar
                ? Mode.Interfere
                : Mode.Chase;
    }

    /// <summary>The clip of the next mode. Raised hands are kept up for a while from now.</summary>
    public string GetAnimName(uint targetCharID)
    {
        switch (Character.GetByID(targetCharID) is { } target ? GetNextMode(target) : Mode.Chase)
        {
            case Mode.Pushed:
                return PushedClip;
            case Mode.Interfere:
                interfereMaintain = InterfereSeconds;
                return InterfereClip;
            default:
                return ChaseClip;
        }
    }

    private static Vector3 InFrontOf(Character target, float distance)
        => target.position.YZero() + (VectorEx.Normalize(Stage.Current.ToRim(target.position)) * distance);

    private static Vector3 GoalAt(Character target, float farthest)
        => InFrontOf(target, Math.Clamp(Stage.Current.ToRim(target.position).Length() - RimClearance, 0, farthest));

    private Vector3 VelocityTo(Vector3 goal)
    {
        Vector3 way = (goal - position).YZero();
        return way.Length() <= Arrived ? Vector3.Zero : VectorEx.Normalize(way) * stat.GetMovementSpeed();
    }

    /// <summary>Writes into the record's own vector, because a new one in every frame would be garbage.</summary>
    private void Steer(Vector3 velocity) => (state.targetVelocity ??= new Vec3()).SetVec3(velocity);
}
