using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Where on his way the player is going to meet somebody.</content>
public sealed partial class CharacterPosition
{
    private static readonly Vector3 s_noPoint = new(-10001);

    private bool IsPassingOrCatching => State.behaviour is ID.Receive or ID.Pass or ID.DirectPass;

    /// <summary>Where a way to <paramref name="vNewTarget"/> ends for an action that stops at the others.</summary>
    public Vector3 GetPredictPos(Vector3 vNewTarget, Vector3 target)
    {
        if (!character.server)
        {
            return vNewTarget;
        }

        foreach (Character other in Character.GetAll())
        {
            if (other != character && Foresee(other, vNewTarget, target) is { } place)
            {
                return place;
            }
        }

        return vNewTarget;
    }

    /// <summary>Where a way comes too near a point; (-10001, -10001, -10001) when it doesn't.</summary>
    public Vector3 GetPointToLineCollide(Vector3 vPoint, Vector3 vStart, Vector3 vEnd)
    {
        if (IsPassingOrCatching && Vector3.Distance(vPoint, vStart) <= Define.DEFAULT_COL_DIAMETER)
        {
            return vStart;
        }

        Vector3 way = vEnd - vStart;
        float along = Vector3.Dot(vPoint - vStart, way);

        // The true foot only for a way of one metre. Every client reckons so, and stances are tuned to it.
        Vector3 foot = vStart + (way * along);
        float gap = Vector3.Distance(vPoint, foot) - Define.DEFAULT_COL_DIAMETER;
        return along < 0 || gap > 0 ? s_noPoint : foot + (VectorEx.Normalize(way) * gap);
    }

    private Vector3? Foresee(Character other, Vector3 wanted, Vector3 target)
    {
        Vector3 here = character.position;
        if (State.behaviour == ID.Boxout)
        {
            Vector3 move = target - here;
            return Accepts(other)
                && character.currentBehaviour?.GetCollisionMove(this, target, other, true, ref move) == false
                ? here + move
                : null;
        }

        bool stops = IsPassingOrCatching
            ? ApproachAngle(other, target) < Define.MOVE_RECEIVE_ANGLE
            : State.behaviour is ID.Stuck or ID.StuckBoxOut or ID.Defstance or ID.AutoDefstance or ID.StuckDefence;
        Vector3 hit = stops ? GetPointToLineCollide(other.position.YZero(), here.YZero(), wanted.YZero()) : s_noPoint;
        return hit == s_noPoint ? null : hit;
    }
}
