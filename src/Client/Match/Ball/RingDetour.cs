using System.Numerics;

namespace Zanra;

/// <summary>
/// Leads a ball that is let go right below the ring out and round it, where a plain parabola would cut through net and
/// ring. It is a shift of the parabola that is widest as the ball rises past the ring, and gone when it comes down.
/// </summary>
public readonly struct RingDetour
{
    /// <summary>From the middle of the ring a rising ball has to be so far to pass it.</summary>
    private const float Clear = 0.42f;

    /// <summary>
    /// A ball that is let go less than this below the ring lies in it or against it, and goes up from there: on the way
    /// round it would be swept aside and back within three frames.
    /// </summary>
    private const float AtItsHeight = BallMeasures.Radius;

    private readonly Vector3 _widest;
    private readonly float _passing;
    private readonly float _end;

    /// <summary>Finds the way round for a parabola; there is none where the parabola itself is free.</summary>
    public RingDetour(Vector3 hand, Vector3 velocity, float end)
    {
        Vector3 aside = (hand - Basket.Rim).YZero();
        float distance = aside.Length();
        if (distance >= Clear || hand.Y >= Basket.Rim.Y - AtItsHeight || velocity.Y <= 0)
        {
            return;
        }

        // Between ring and board nothing gets through, so from behind the way leads past the side.
        Vector3 outward = distance < 0.02f ? -Vector3.UnitZ : aside / distance;
        outward = outward.Z > 0 ? new Vector3(aside.X < 0 ? -1 : 1, 0, 0) : outward;
        float rise = Basket.Rim.Y - hand.Y;
        _passing = (velocity.Y - MathF.Sqrt(MathF.Max(0, (velocity.Y * velocity.Y) - (2 * Ballistics.Gravity * rise))))
            / Ballistics.Gravity;
        _end = end;
        Vector3 there = Ballistics.Position(hand, velocity, _passing) - Basket.Rim;
        _widest = outward * MathF.Max(0, Clear - Vector3.Dot(there, outward));
    }

    /// <summary>How far the ball is from its parabola at a time, of which those before the shot may be asked too.</summary>
    public Vector3 At(float time)
    {
        if (time <= 0 || time >= _end)
        {
            return Vector3.Zero;
        }

        // Out quickly, back slowly, and without a jerk at either end.
        float part = time < _passing ? time / _passing : 1 - ((time - _passing) / (_end - _passing));
        return _widest * (part * part * (3 - (2 * part)));
    }
}
