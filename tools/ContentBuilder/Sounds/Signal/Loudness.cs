/*
 * Measures how loud a sound is heard to be, from its power in overlapping windows of 0.4 s.
 * PowerPerHop filters the channels and adds their power up in hops of 10 ms, and Windows averages
 * 40 hops at a time. Loudest moves the window by one hop and keeps the maximum; Average moves it
 * by ten and drops quiet windows in two passes.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>Loudness as the broadcast standard BS.1770 defines it, in LUFS.</summary>
internal static class Loudness
{
    private const int Hop = Sound.Rate / 100;
    private const int HopsPerWindow = 40;

    /// <summary>The loudest 0.4 s: fair for short effects, where an average over the file means little.</summary>
    public static double Loudest(Sound sound) => Decibels(Windows(sound, 1).Max());

    /// <summary>The average over the file, leaving out the silences.</summary>
    public static double Average(Sound sound)
    {
        List<double> windows = Windows(sound, 10);
        // The inverse of Decibels: the power that reads as -70.
        double gate = Math.Pow(10, (-70 + 0.691) / 10);
        List<double> audible = windows.Where(power => power > gate).ToList();
        if (audible.Count == 0)
        {
            return -100;
        }

        // A tenth of the mean power lies 10 dB below it. Some window always reaches the mean, so
        // the second average is never empty.
        double relativeGate = audible.Average() / 10;
        return Decibels(audible.Where(power => power > relativeGate).Average());
    }

    /// <summary>
    /// The tiny addend keeps the logarithm finite: silence reads about -120.7.
    /// </summary>
    private static double Decibels(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    private static List<double> Windows(Sound sound, int stride)
    {
        double[] hops = PowerPerHop(sound);
        List<double> windows = new();
        // Windows may hang over either end but are still divided by 40 hops, so a sound of 0.1 s
        // counts with a quarter of its power. Even an empty sound yields windows.
        for (int end = 1; end <= hops.Length + HopsPerWindow; end += stride)
        {
            double sum = 0;
            for (int hop = Math.Max(0, end - HopsPerWindow); hop < Math.Min(end, hops.Length); hop++)
            {
                sum += hops[hop];
            }

            windows.Add(sum / HopsPerWindow);
        }

        return windows;
    }

    private static double[] PowerPerHop(Sound sound)
    {
        double[] hops = new double[(sound.Length + Hop - 1) / Hop];
        foreach (float[] channel in sound.Channels)
        {
            Equalizer headShelf =
                new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            Equalizer lowCut = new(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (int index = 0; index < channel.Length; index++)
            {
                double heard = lowCut.Next(headShelf.Next(channel[index]));
                hops[index / Hop] += heard * heard / Hop;
            }
        }

        return hops;
    }
}
