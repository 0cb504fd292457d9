using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>How a shot is meant, and how it came out.</summary>
internal static class ShotStyles
{
    private const float Dip = 0.16f;

    /// <summary>A touch right before the ball drops in cannot be told from a clean shot.</summary>
    private const float ShortestRattle = 0.1f;

    private const float HighestRattle = 0.35f;

    /// <summary>Touches of the ring that follow each other faster than this look like one.</summary>
    private const float SameTouch = 0.06f;

    public static bool Scores(this ShotStyle style) => style <= ShotStyle.Bank;

    public static bool UsesBoard(this ShotStyle style) => style is ShotStyle.Bank or ShotStyle.Board;

    /// <summary>Where a thrower of this luck aims: metres beyond the middle of the ring, and to its right.</summary>
    public static (float Beyond, float Right) Aim(this ShotStyle style, Chance chance) => style switch
    {
        ShotStyle.Swish => (chance.Around(0, 0.025f), chance.Around(0, 0.025f)),
        ShotStyle.Rim => (chance.Range(-0.22f, 0.30f), chance.Around(0, 0.11f)),
        ShotStyle.Bounce => (chance.Range(0, 0.34f), chance.Around(0, 0.12f)),
        ShotStyle.Short => (chance.Range(-0.46f, -0.16f), chance.Around(0, 0.09f)),
        ShotStyle.Long => (chance.Range(0.12f, 0.42f), chance.Around(0, 0.09f)),
        ShotStyle.Left => (chance.Around(0, 0.12f), chance.Range(-0.40f, -0.14f)),
        ShotStyle.Right => (chance.Around(0, 0.12f), chance.Range(0.14f, 0.40f)),
        ShotStyle.InOut => (chance.Around(0, 0.20f), chance.Around(0, 0.17f)),
        ShotStyle.Air => chance.NextUnit() < 0.6f
            ? (chance.Range(-0.85f, -0.50f), chance.Around(0, 0.2f))
            : (chance.Around(-0.1f, 0.2f), chance.Range(0.45f, 0.7f) * (chance.NextUnit() < 0.5f ? -1 : 1)),
        ShotStyle.Bank => (chance.Around(0, 0.05f), chance.Around(0, 0.09f)),
        _ => (chance.Around(0, 0.22f), chance.Around(0, 0.22f)),
    };

    /// <summary>Whether what has happened so far shows that a throw will not have this look.</summary>
    public static bool IsRuledOut(this ShotStyle style, Track track)
    {
        if (track.Scores && !style.Scores())
        {
            return true;
        }

        bool hasTouched = track.Hits.Count > 0 && !(track.Scores && track.GoalTime < track.Hits[0].Time);
        return hasTouched
            && (style is ShotStyle.Swish or ShotStyle.Air || style.UsesBoard() != (track.Hits[0].Part == Part.Board));
    }

    /// <summary>What a finished throw looked like, seen from the thrower; none when it has no name.</summary>
    public static ShotStyle? Seen(Track track, Vector3 toward)
    {
        int rings = 0;
        float lastRing = -1;
        Track.Hit? first = null;
        foreach (Track.Hit hit in track.Hits)
        {
            if (hit.Part is Part.Floor or Part.Post || (track.Scores && hit.Time >= track.GoalTime))
            {
                break;
            }

            first ??= hit;
            if (hit.Part == Part.Ring && hit.Time - lastRing > SameTouch)
            {
                (rings, lastRing) = (rings + 1, hit.Time);
            }
        }

        return track.Scores ? SeenGoal(track, first, rings) : SeenMiss(track, first, rings, toward);
    }

    /// <summary>The right hand of someone who looks that way.</summary>
    public static Vector3 Right(Vector3 toward) => new(toward.Z, 0, -toward.X);

    private static ShotStyle? SeenGoal(Track track, Track.Hit? first, int rings)
    {
        if (first is not { } start)
        {
            return track.Hits.Exists(hit => hit.Part is Part.Ring or Part.Board) ? null : ShotStyle.Swish;
        }

        if (track.GoalTime - start.Time < ShortestRattle)
        {
            return null;
        }

        if (start.Part == Part.Board)
        {
            return rings <= 1 ? ShotStyle.Bank : null;
        }

        bool pops = track.Samples.Exists(s => s.Time > start.Time && s.Position.Y > Basket.Rim.Y + HighestRattle);
        return rings > 2 ? null : pops ? ShotStyle.Bounce : ShotStyle.Rim;
    }

    private static ShotStyle? SeenMiss(Track track, Track.Hit? first, int rings, Vector3 toward)
    {
        if (first is not { } start)
        {
            return ShotStyle.Air;
        }

        if (start.Part == Part.Board)
        {
            return rings > 0 ? ShotStyle.Board : null;
        }

        if (rings >= 2 && Dipped(track))
        {
            return ShotStyle.InOut;
        }

        Vector3 hit = start.Position - Basket.Rim;
        float beyond = Vector3.Dot(hit, toward);
        float right = Vector3.Dot(hit, Right(toward));
        return MathF.Abs(beyond) > MathF.Abs(right)
            ? beyond < 0 ? ShotStyle.Short : ShotStyle.Long
            : right < 0 ? ShotStyle.Left : ShotStyle.Right;
    }

    private static bool Dipped(Track track) => track.Samples.Exists(sample =>
        sample.Position.Y < Basket.Rim.Y + BallMeasures.Radius
        && sample.Position.Y > Basket.Rim.Y - 0.1f
        && Basket.FlatDistance(sample.Position) < Dip);
}
