using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>
/// How people throw at a ring: roughly where they aim, with backspin, on an arc that clears what is in the way.
/// </summary>
internal static class ShotThrow
{
    private const float LongestLob = 1.6f;

    /// <summary>The way to the ring along the floor.</summary>
    public static Vector3 Toward(Vector3 hand)
    {
        Vector3 way = (Basket.Rim - hand).YZero();
        return way.LengthSquared() > 1e-6f ? Vector3.Normalize(way) : Vector3.UnitZ;
    }

    /// <summary>One throw of a look. The longer the search, the steeper the arcs that are tried.</summary>
    public static FlyingBall Draw(ShotFamily family, Vector3 hand, ShotStyle style, Chance chance, float patience)
    {
        Vector3 toward = Toward(hand);
        (float beyond, float right) = style.Aim(chance);
        Vector3 target = Basket.Rim + (toward * beyond) + (ShotStyles.Right(toward) * right);
        if (style.UsesBoard())
        {
            // The board mirrors the way to the ring, but gives back less speed than it takes.
            target.Z = (2 * (Basket.BoardLow.Z - BallMeasures.Radius)) - target.Z + chance.Range(0, 0.3f);
        }

        float airtime = family.Airtime?.Draw(chance) ?? Airtime(family.Arc, hand, target, style, chance, patience);
        return new FlyingBall
        {
            Position = hand,
            Velocity = Ballistics.LaunchVelocity(hand, target, airtime),
            Spin = (ShotStyles.Right(toward) * -chance.Range(9f, 18f))
                + new Vector3(0, chance.Around(0, 1.2f), 0)
                + (toward * chance.Around(0, 0.8f)),
        };
    }

    /// <summary>
    /// As flat as people shoot, but high enough to clear ring and board: from behind, that is over the top.
    /// </summary>
    private static float Airtime(
        float arc, Vector3 hand, Vector3 target, ShotStyle style, Chance chance, float patience)
    {
        float distance = VectorEx.DistanceYZero(hand, target);
        float steeper = 20 * MathF.Exp(-distance / 1.5f);
        float entry = chance.Around(arc + steeper, 2.2f) + (15 * MathF.Max(0, patience - 0.15f) * chance.NextUnit());
        float fall = (distance * MathF.Tan(MathF.Min(entry, 84) * MathF.PI / 180)) + target.Y - hand.Y;
        float airtime = MathF.Sqrt(2 * MathF.Max(fall, 0.1f) / Ballistics.Gravity);
        if (style.UsesBoard())
        {
            return airtime * chance.Range(0.75f, 1);
        }

        while (airtime < LongestLob && Playback.LaunchGap(hand, target, airtime, 0.85f) < 0.01f)
        {
            airtime *= 1.05f;
        }

        return airtime;
    }
}
