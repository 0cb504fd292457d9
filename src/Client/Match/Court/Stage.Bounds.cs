using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Keeping places on the court and on one side of the three-point line.</content>
public sealed partial class Stage
{
    /// <summary>Pulls a place outside the three-point line onto it, toward the rim.</summary>
    public Vector3 ZBoundInside3PointLine(Character? character, Vector3 pos)
    {
        Vector3 place = pos.YZero();
        if (!MeetsLine(place, out Vector3 hit))
        {
            return place;
        }

        if (character != null)
        {
            character.m_vHit = hit;
            if (DebugUI.isOn)
            {
                Vector3 at = character.position;
                DebugUI.Text(
                    "characterPosition", $"{character.nickName} : ({at.X:0.###},{at.Y:0.###},{at.Z:0.###})", false);
                DebugUI.Text("hitInfoPoint", hit, false);
            }
        }

        return hit with { Y = pos.Y };
    }

    /// <summary>
    /// Pushes a place that lies close within the three-point line out onto it; one further inside stays.
    /// </summary>
    public Vector3 ZBoundOutside3PointLine(Character? character, Vector3 pos, out bool bIntersect)
    {
        bIntersect = false;
        Vector3 place = pos.YZero();
        float distance = DistanceToRim(place);
        if (distance <= Define.MIN_LAY_COL_DIST || MeetsLine(place, out _))
        {
            return place;
        }

        Vector3 further = place + ((place - RimPoint) * (0.25f * distance));
        if (!MeetsLine(further, out Vector3 hit))
        {
            return place;
        }

        bIntersect = true;
        if (character != null)
        {
            character.m_vHit = hit;
        }

        return hit with { Y = pos.Y };
    }

    /// <summary>The nearest place to a target that a character may take.</summary>
    public Vector3 ZBoundStage(
        Character? character, Vector3 pos, bool boundInside3PointLine, bool boundOutside3PointLine)
    {
        Vector3 target = OnCourt(pos);
        if (ReplayManager.isReplayingMode)
        {
            return target;
        }

        if (boundInside3PointLine)
        {
            target = ZBoundInside3PointLine(character, target);
        }

        return boundOutside3PointLine && character != null ? WalkOutside(character, target) : target;
    }

    /// <summary>The nearest place to a target that the ball may take.</summary>
    public Vector3 ZBoundStageInBall(
        Character? character, Vector3 pos, bool boundInside3PointLine, bool boundOutside3PointLine)
    {
        Vector3 target =
            new(Math.Clamp(pos.X, ballMinX, ballMaxX), MathF.Max(0, pos.Y), Math.Clamp(pos.Z, ballMinZ, ballMaxZ));
        if (boundInside3PointLine)
        {
            target = ZBoundInside3PointLine(character, target);
        }

        return boundOutside3PointLine ? ZBoundOutside3PointLine(character, target, out _) : target;
    }

    /// <summary>A place on the court anywhere in a square round another.</summary>
    public static Vector3 GetRandomPosition(
        Vector3 center, float radious, bool boundInside3PointLine, bool boundOutside3PointLine)
    {
        float x = center.X + Chance.Play.Range(-radious, radious);
        float z = center.Z + Chance.Play.Range(-radious, radious);
        return Current.ZBoundStage(null, new Vector3(x, center.Y, z), boundInside3PointLine, boundOutside3PointLine);
    }

    private Vector3 OnCourt(Vector3 pos)
        => new(Math.Clamp(pos.X, minX, maxX), MathF.Max(0, pos.Y), Math.Clamp(pos.Z, minZ, maxZ));

    /// <summary>
    /// Goes toward a target in whole strides and stays outside the three-point line, unless that crosses it too often. Strides
    /// lead over the floor: added to a jump's height they would lift the character a jump higher with each frame.
    /// </summary>
    private Vector3 WalkOutside(Character character, Vector3 target)
    {
        Vector3 start = character.state.position.OrZero().YZero();
        Vector3 way = target.YZero() - start;
        float length = way.Length();
        if (length == 0)
        {
            return target;
        }

        Vector3 direction = way / length;
        Vector3 reached = target;
        int crossings = 0;
        for (float walked = MathF.Min(length, ExpandingDist); walked <= length && crossings <= IntersectCount;
            walked += ExpandingDist)
        {
            reached = ZBoundOutside3PointLine(character, start + (direction * walked), out bool crossed);
            crossings += crossed ? 1 : 0;
        }

        return OnCourt(reached with { Y = target.Y });
    }
}
