using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>How near a ball comes to the basket as the game shows its flight from a real hand.</summary>
internal static class Playback
{
    private const float ShortestStep = 0.004f;

    /// <summary>No ball is faster on its way to the basket, in metres a second.</summary>
    private const float Fastest = 14;

    /// <summary>
    /// A flight that is shifted to the hand is watched so long after it has joined its recorded path.
    /// </summary>
    private const float Aftermath = 0.8f;

    private static readonly RingSolid s_ring = new(Basket.Rim, Vector3.UnitY, Basket.RingRadius, Basket.Rod / 2);
    private static readonly BoxSolid s_board = BoxOf(Basket.BoardLow, Basket.BoardHigh);
    private static readonly BoxSolid s_bracket = BoxOf(Basket.BracketLow, Basket.BracketHigh);

    /// <summary>
    /// The least gap between ball and basket; what follows the first touch of a parabola is as it was recorded.
    /// </summary>
    public static float LeastGap(BallAnimation flight, Vector3 hand)
    {
        if (flight.leavesOnParabola)
        {
            float touch = flight.GetParabolaCollisionEvent()!.time;
            return LaunchGap(hand, flight.GetPosition(touch), touch);
        }

        float end = (flight.GetFirstCollisionEvent()?.time ?? 0) + Aftermath;
        float least = float.MaxValue;
        for (float time = 0; time < end;)
        {
            float gap = GapAt(flight.GetShootBallPosition(time, hand));
            least = MathF.Min(least, gap);
            time += MathF.Max(ShortestStep, gap / Fastest);
        }

        return least;
    }

    /// <summary>The least gap on the parabola from a hand to a place, or on the first part of it.</summary>
    public static float LaunchGap(Vector3 hand, Vector3 touch, float duration, float share = 1)
    {
        Vector3 velocity = Ballistics.LaunchVelocity(hand, touch, duration);
        float end = duration * share;
        float least = float.MaxValue;
        for (float time = 0; time < end;)
        {
            float gap = GapAt(Ballistics.Position(hand, velocity, time));
            least = MathF.Min(least, gap);
            time += MathF.Max(ShortestStep, gap / Fastest);
        }

        return least;
    }

    /// <summary>
    /// From right below the ring or the board no thrown ball can reach the basket; moves must not let it go there.
    /// </summary>
    public static bool HasOpenSky(Vector3 hand)
    {
        bool isBelowBoard = MathF.Abs(hand.X) < 1.04f && hand.Z > 12.33f && hand.Z < 12.63f;
        return Basket.FlatDistance(hand) > Basket.RingRadius + BallMeasures.Radius + 0.02f && !isBelowBoard;
    }

    private static BoxSolid BoxOf(Vector3 low, Vector3 high) => new((low + high) / 2, high - low, Quaternion.Identity);

    private static float GapAt(Vector3 place)
    {
        float gap = MathF.Min(s_ring.To(place).Distance, s_board.To(place).Distance);
        return MathF.Min(gap, s_bracket.To(place).Distance) - BallMeasures.Radius;
    }
}
