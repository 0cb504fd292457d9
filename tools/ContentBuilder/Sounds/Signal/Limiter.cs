/*
 * Turns a sound down in place around the spots where its true peaks pass the ceiling. Hold gets
 * the gain each sample wants, takes the lowest one within Reach samples on both sides, and
 * averages those minima over the same span. Each minimum in that average has already seen the
 * sample in the middle, so the result never exceeds what that sample wants, yet it changes
 * gradually. One gain curve serves all channels, which keeps the stereo balance.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// Keeps every peak, also those between two samples, under a ceiling. It looks ahead, so it never clicks.
/// </summary>
internal static class Limiter
{
    private const int Reach = 96;

    public static void Hold(Sound sound, double ceilingDecibels)
    {
        double ceiling = Sound.Gain(ceilingDecibels);
        double[] wanted = WantedGain(sound, ceiling);
        double[] lowest = LowestAround(wanted);
        double[] sums = RunningSums(lowest);
        var gains = new float[sound.Length];
        for (int index = 0; index < sound.Length; index++)
        {
            int from = Math.Max(0, index - Reach);
            int to = Math.Min(sound.Length, index + Reach + 1);
            // Near the edges the span is shorter, so the sum is divided by the real count and the
            // gain does not sag there.
            gains[index] = (float)((sums[to] - sums[from]) / (to - from));
        }

        foreach (float[] channel in sound.Channels)
        {
            for (int index = 0; index < channel.Length; index++)
            {
                channel[index] *= gains[index];
            }
        }
    }

    private static double[] WantedGain(Sound sound, double ceiling)
    {
        var wanted = new double[sound.Length];
        Array.Fill(wanted, 1);
        foreach (float[] channel in sound.Channels)
        {
            float[] peaks = TruePeak.Around(channel);
            for (int index = 0; index < peaks.Length; index++)
            {
                // A peak under the ceiling gives exactly 1, and silence cannot divide by zero.
                // With a ceiling of 0.5, a peak of 1 wants 0.5. The louder channel decides.
                wanted[index] = Math.Min(wanted[index], ceiling / Math.Max(peaks[index], ceiling));
            }
        }

        return wanted;
    }

    private static double[] RunningSums(double[] values)
    {
        var sums = new double[values.Length + 1];
        for (int index = 0; index < values.Length; index++)
        {
            sums[index + 1] = sums[index] + values[index];
        }

        return sums;
    }

    /// <summary>
    /// Sliding minimum in one pass: candidates holds indexes whose wanted gains rise from first to
    /// last, so the first is the lowest still in reach.
    /// </summary>
    private static double[] LowestAround(double[] wanted)
    {
        var lowest = new double[wanted.Length];
        LinkedList<int> candidates = new();
        // Runs Reach steps past the end, because a centre is settled only once everything ahead of
        // it has been seen.
        for (int index = 0; index < wanted.Length + Reach; index++)
        {
            if (index < wanted.Length)
            {
                while (candidates.Last is { } last && wanted[last.Value] >= wanted[index])
                {
                    candidates.RemoveLast();
                }

                candidates.AddLast(index);
            }

            int centre = index - Reach;
            if (centre < 0)
            {
                continue;
            }
            while (candidates.First!.Value < centre - Reach)
            {
                candidates.RemoveFirst();
            }

            lowest[centre] = wanted[candidates.First.Value];
        }

        return lowest;
    }
}
