/*
 * Turns range shots into lines of text, one for each span of distances that has both swishes and
 * misses off the ring. Describe groups the shots by the floor distance of their start, EntryAngle
 * and Apex work out the clean ones from LaunchVelocity, and Caught follows the misses down to
 * catching height. The lines are worked out only as the caller reads them.
 */
using System.Numerics;
using Zanra;
using Event = Zanra.BallAnimation.Event;

namespace Sideline.ContentBuilder.Flights;

/// <summary>
/// The figures by which people judge real shots: how steeply they fall, how high they go, where misses are caught.
/// </summary>
internal static class ShotFigures
{
    private const float CatchHeight = 2.6f;
    private static readonly float[] s_distances = [0, 1.5f, 3, 5, 6.7f, 8.5f, 15];

    /// <summary>One line for every range of distances.</summary>
    public static IEnumerable<string> Describe(IReadOnlyList<BallAnimation> flights)
    {
        BallAnimation[] shots =
            [.. flights.Where(flight => flight is { type: BallBehaviour.Type.RANGE_SHOOT, shootArcRadiusMin: < 18 })];
        for (int i = 0; shots.Length > 0 && i < s_distances.Length - 1; i++)
        {
            (float low, float high) = (s_distances[i], s_distances[i + 1]);
            // The low edge counts and the high one does not: a shot from exactly 5 m belongs to 5
            // to 6.7 m only.
            BallAnimation[] here =
                [.. shots.Where(shot => Basket.FlatDistance(shot.startPosition) is var d && d >= low && d < high)];
            BallAnimation[] clean = [.. here.Where(shot => shot.name.EndsWith("swish", StringComparison.Ordinal))];
            float[] rebounds =
            [
                .. here.Where(shot => !shot.goalIn && shot.FindEvent(Event.RimCollision) != null)
                    .Select(shot => Basket.FlatDistance(Caught(shot))).Order(),
            ];
            if (clean.Length > 0 && rebounds.Length > 0)
            {
                // The catches are sorted, so of 20 the tenth beyond starts at index 18; a single
                // catch gives index 0.
                yield return $"Shots from {low} to {high} m fall at {clean.Average(EntryAngle):0} degrees from {clean.Average(Apex):0.0} m; "
                    + $"misses are caught {rebounds.Average():0.0} m from the ring, a tenth beyond {rebounds[rebounds.Length * 9 / 10]:0.0} m.";
            }
        }
    }

    private static Vector3 LaunchVelocity(BallAnimation shot, out float touch)
    {
        // The flight must have this event, because the speed is worked back from the way covered
        // until then.
        touch = shot.GetParabolaCollisionEvent()!.time;
        return Ballistics.LaunchVelocity(shot.startPosition, shot.GetPosition(touch), touch);
    }

    private static float EntryAngle(BallAnimation shot)
    {
        // Gravity has taken its speed by the touch; falling as fast as it moves along the floor
        // gives 45 degrees.
        Vector3 velocity = LaunchVelocity(shot, out float touch) - new Vector3(0, Ballistics.Gravity * touch, 0);
        return MathF.Atan2(-velocity.Y, velocity.YZero().Length()) * 180 / MathF.PI;
    }

    private static float Apex(BallAnimation shot)
    {
        float up = LaunchVelocity(shot, out _).Y;
        return shot.startPosition.Y + (up * up / (2 * Ballistics.Gravity));
    }

    /// <summary>Where a rebounder with raised hands meets a missed ball.</summary>
    private static Vector3 Caught(BallAnimation shot)
    {
        // Needs a rebound event; a ball already at or below catching height then is taken where it
        // is.
        float time = shot.FindEvent(Event.Rebound)!.time;
        while (shot.GetPosition(time).Y > CatchHeight)
        {
            time += 0.01f;
        }

        return shot.GetPosition(time);
    }
}
