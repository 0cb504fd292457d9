/*
 * Turns a route into places with the distance travelled to each, then looks positions up by
 * distance, not by point number. Begin reads the property once and must run before Apply, which
 * uses only the stored places. Curved routes are first cut into short straight pieces, so both
 * path types share one lookup.
 */
using System.Numerics;

namespace Sideline;

/// <summary>Leads a position along a path at an even pace.</summary>
internal sealed class PathTrack(TweenAccess<Vector3> property, TweenRoute path, bool isRelative, bool isFrom)
    : TweenTrack
{
    private const int StepsBetweenPoints = 16;

    private Vector3[] _places = [];
    private float[] _distances = [];

    public override void Begin()
    {
        Vector3 now = property.Get();
        List<Vector3> points = [now];
        foreach (Vector3 point in path.Points)
        {
            // Relative points count from the start, not from the point before: from x 10, points 5
            // and 8 give 15 and 18.
            points.Add(isRelative ? now + point : point);
        }

        if (isFrom)
        {
            points.Reverse();
        }

        _places = path.Type == PathType.Linear ? [.. points] : Smooth(points);
        _distances = new float[_places.Length];
        for (int i = 1; i < _places.Length; i++)
        {
            _distances[i] = _distances[i - 1] + Vector3.Distance(_places[i - 1], _places[i]);
        }
    }

    public override void Apply(float amount)
    {
        float wanted = amount * _distances[^1];
        int next = 1;
        while (next < _places.Length - 1 && _distances[next] < wanted)
        {
            next++;
        }

        float length = next < _places.Length ? _distances[next] - _distances[next - 1] : 0;
        // With distances 0, 3 and 10, amount 0.5 wants 5 and lands 2/7 into the second piece. Lerp
        // does not clamp, so amounts above 1 carry on along the last piece.
        property.Set(length > 0
            ? Vector3.Lerp(_places[next - 1], _places[next], (wanted - _distances[next - 1]) / length)
            : _places[^1]);
    }

    private static Vector3[] Smooth(List<Vector3> points)
    {
        List<Vector3> places = [points[0]];
        for (int i = 1; i < points.Count; i++)
        {
            Vector3 from = points[i - 1];
            Vector3 to = points[i];
            // At either end of the path the missing neighbour is replaced by the end point itself.
            Vector3 before = i > 1 ? points[i - 2] : from;
            Vector3 after = i + 1 < points.Count ? points[i + 1] : to;
            for (int step = 1; step <= StepsBetweenPoints; step++)
            {
                places.Add(Between(before, from, to, after, (float)step / StepsBetweenPoints));
            }
        }

        return [.. places];
    }

    /// <summary>
    /// A cubic Hermite curve whose slope at a point is half the way between its neighbours, so
    /// adjoining pieces meet without a kink.
    /// </summary>
    private static Vector3 Between(Vector3 before, Vector3 from, Vector3 to, Vector3 after, float part)
    {
        Vector3 start = (to - before) / 2;
        Vector3 end = (after - from) / 2;
        float part2 = part * part;
        float part3 = part2 * part;
        return (((2 * part3) - (3 * part2) + 1) * from)
            + ((part3 - (2 * part2) + part) * start)
            + (((3 * part2) - (2 * part3)) * to)
            + ((part3 - part2) * end);
    }
}
