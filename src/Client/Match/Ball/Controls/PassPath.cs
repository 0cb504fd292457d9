using System.Numerics;

namespace Zanra;

/// <summary>A recorded pass between two real pairs of hands: turned upright and shifted at both ends.</summary>
public readonly struct PassPath
{
    /// <summary>Metres from the ring at which ring and board are out of the way.</summary>
    private const float BasketReach = 1.5f;

    /// <summary>Below this a ball is free of net and board.</summary>
    private const float BelowBasket = 2.45f;

    private readonly BallAnimation _anim;
    private readonly (float Start, float End) _hands;

    /// <summary>The share of its arc that a lob loses, which would lead through the basket otherwise.</summary>
    private readonly float _lostArc;
    private readonly Quaternion _turn;
    private readonly Vector3 _startShift;
    private readonly Vector3 _endShift;

    public PassPath(BallAnimation anim, Vector3 start, Vector3 end)
    {
        _anim = anim;
        Vector3 first = anim.GetPositionByNormalized(0);
        Vector3 last = anim.GetPositionByNormalized(1);
        _turn = QuaternionEx.Euler(0, VectorEx.Yaw(end - start) - VectorEx.Yaw(last - first), 0);
        _startShift = start - Vector3.Transform(first, _turn);
        _endShift = end - Vector3.Transform(last, _turn);
        _hands = (start.Y, end.Y);

        Vector3 way = (end - start).YZero();
        float nearest = Math.Clamp(Vector3.Dot(Basket.Rim - start, way) / MathF.Max(way.LengthSquared(), 0.01f), 0, 1);
        Vector3 line = Vector3.Lerp(start, end, nearest);
        float nearness = Math.Clamp(2 * (BasketReach - Basket.FlatDistance(line)), 0, 1);
        if (nearness > 0 && end.Y < BelowBasket)
        {
            float height = GetPosition(nearest, onArc: true, isLifted: true).Y;
            _lostArc = nearness * Math.Clamp((height - BelowBasket) / MathF.Max(height - line.Y, 0.01f), 0, 1);
        }
    }

    /// <summary>Where the ball is.</summary>
    /// <param name="progress">From 0 to 1.</param>
    /// <param name="onArc">The two shifts blend on an arc about the origin, not on a line.</param>
    /// <param name="isLifted">The shift never lowers the recorded path.</param>
    public Vector3 GetPosition(float progress, bool onArc, bool isLifted)
    {
        Vector3 shift = onArc
            ? Slerp(_startShift, _endShift, progress)
            : Vector3.Lerp(_startShift, _endShift, progress);
        if (isLifted)
        {
            shift.Y = MathF.Max(0, shift.Y);
        }

        Vector3 place = Vector3.Transform(_anim.GetPositionByNormalized(progress), _turn) + shift;
        float arc = MathF.Max(0, place.Y - float.Lerp(_hands.Start, _hands.End, progress));
        return place with { Y = place.Y - (_lostArc * arc) };
    }

    public Quaternion GetRotation(float progress) => _turn * _anim.GetRotationByNormalized(progress);

    private static Vector3 Slerp(Vector3 from, Vector3 to, float part)
    {
        float length = float.Lerp(from.Length(), to.Length(), part);
        float angle = VectorEx.Angle2(from, to) * MathF.PI / 180;
        if (angle < 1e-4f)
        {
            return Vector3.Lerp(from, to, part);
        }

        Vector3 way = (Vector3.Normalize(from) * MathF.Sin((1 - part) * angle))
            + (Vector3.Normalize(to) * MathF.Sin(part * angle));
        return way * (length / MathF.Sin(angle));
    }
}
