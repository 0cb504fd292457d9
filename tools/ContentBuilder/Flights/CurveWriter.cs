using System.Numerics;

namespace Sideline.ContentBuilder.Flights;

/// <summary>Keeps only the samples that a curve of straight pieces needs to stay close to the track.</summary>
internal static class CurveWriter
{
    private const float Slack = 0.009f;
    private const float TurnSlack = 0.15f;

    private delegate float Miss(Track.Sample from, Track.Sample to, float part, Track.Sample sample);

    /// <summary>The way of the ball, with keys at the given times.</summary>
    public static Vector3CurveNew Positions(List<Track.Sample> samples, IEnumerable<float> pinned)
    {
        List<int> keys = Pick(samples, pinned, Slack, static (from, to, part, sample)
            => Vector3.Distance(Vector3.Lerp(from.Position, to.Position, part), sample.Position));
        return new Vector3CurveNew
        {
            times = [.. keys.Select(key => samples[key].Time)],
            values = [.. keys.Select(key => samples[key].Position)],
        };
    }

    public static QuaternionCurveNew Turns(List<Track.Sample> samples)
    {
        List<int> keys = Pick(samples, [], TurnSlack, static (from, to, part, sample)
            => 2 * MathF.Acos(
                MathF.Min(1, MathF.Abs(Quaternion.Dot(Quaternion.Lerp(from.Turn, to.Turn, part), sample.Turn)))));
        Vector4[] turns = new Vector4[keys.Count];
        for (int i = 0; i < keys.Count; i++)
        {
            Quaternion turn = samples[keys[i]].Turn;
            turns[i] = new Vector4(turn.X, turn.Y, turn.Z, turn.W);

            // A turn and its negative are the same, but the way between keys is only short between like signs.
            if (i > 0 && Vector4.Dot(turns[i], turns[i - 1]) < 0)
            {
                turns[i] = -turns[i];
            }
        }

        return new QuaternionCurveNew { times = [.. keys.Select(key => samples[key].Time)], values = turns };
    }

    private static List<int> Pick(List<Track.Sample> samples, IEnumerable<float> pinned, float slack, Miss miss)
    {
        SortedSet<int> stops = [samples.Count - 1];
        foreach (float time in pinned)
        {
            stops.Add(samples.FindIndex(sample => sample.Time >= time));
        }

        List<int> keys = [0];
        foreach (int stop in stops)
        {
            while (keys[^1] < stop)
            {
                keys.Add(Farthest(samples, keys[^1], stop, slack, miss));
            }
        }

        return keys;
    }

    /// <summary>The last sample that a straight piece can reach without leaving the track.</summary>
    private static int Farthest(List<Track.Sample> samples, int from, int stop, float slack, Miss miss)
    {
        // A piece that fits is doubled, and a too long one halved, so that long rolls need few tries.
        int reached = from + 1;
        for (int stride = 1; stride > 0;)
        {
            int next = Math.Min(stop, reached + stride);
            if (next > reached && Fits(next))
            {
                reached = next;
                stride *= 2;
            }
            else
            {
                stride /= 2;
            }
        }

        return reached;

        bool Fits(int end)
        {
            (Track.Sample a, Track.Sample b) = (samples[from], samples[end]);
            for (int i = from + 1; i < end; i++)
            {
                if (miss(a, b, (samples[i].Time - a.Time) / (b.Time - a.Time), samples[i]) > slack)
                {
                    return false;
                }
            }

            return true;
        }
    }
}
