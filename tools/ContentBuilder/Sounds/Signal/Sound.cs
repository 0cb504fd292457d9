/*
 * Holds samples as one float array per channel, all of the same length, and offers the basic edits
 * the other sound code builds on. Most edits change the samples in place, while Cut copies a
 * stretch into a new sound. MakeStereo and MakeMono replace the Channels array, so a caller should
 * fetch its channels after them, not before. Add is the mixer: it settles the gain of each side
 * and leaves the placing to AddChannel.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>A stretch of audio: one channel, or two once it has a place between the speakers.</summary>
internal sealed class Sound
{
    public const int Rate = 48000;

    public Sound(int length, int channels = 1)
    {
        Channels = new float[channels][];
        for (int channel = 0; channel < channels; channel++)
        {
            Channels[channel] = new float[length];
        }
    }

    public float[][] Channels { get; private set; }

    public int Length => Channels[0].Length;

    public bool IsStereo => Channels.Length == 2;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    public void MakeStereo()
    {
        if (!IsStereo)
        {
            // The right side is a copy, because a shared array would take every later in-place
            // edit twice.
            Channels = [Channels[0], (float[])Channels[0].Clone()];
        }
    }

    public void MakeMono()
    {
        if (!IsStereo)
        {
            return;
        }

        float[] left = Channels[0];
        float[] right = Channels[1];
        for (int index = 0; index < left.Length; index++)
        {
            // Halving the sum brings a sound that was merely doubled by MakeStereo back at its old
            // level.
            left[index] = 0.5f * (left[index] + right[index]);
        }

        Channels = [left];
    }

    public void Scale(double gain)
    {
        foreach (float[] channel in Channels)
        {
            for (int index = 0; index < channel.Length; index++)
            {
                channel[index] *= (float)gain;
            }
        }
    }

    /// <summary>
    /// Mixes another sound in. With <paramref name="wrap"/>, what runs past the end lands at the start.
    /// </summary>
    public void Add(Sound other, int start = 0, double gain = 1, double pan = 0, bool wrap = false)
    {
        if (other.IsStereo || pan != 0)
        {
            MakeStereo();
        }

        // Turns pan from -1 to 1 into a quarter circle, so the power of both sides together stays
        // the same. Pan 0 gives each side a factor of 1; pan 1 gives 0 on the left and about 1.41
        // on the right.
        double angle = (pan + 1) * Math.PI / 4;
        double[] sides = [Math.Sqrt(2) * Math.Cos(angle) * gain, Math.Sqrt(2) * Math.Sin(angle) * gain];
        for (int channel = 0; channel < Channels.Length; channel++)
        {
            // A mono source feeds both sides from its only channel.
            float[] from = other.Channels[Math.Min(channel, other.Channels.Length - 1)];
            float side = (float)(IsStereo ? sides[channel] : gain);
            AddChannel(from, Channels[channel], start, side, wrap);
        }
    }

    public Sound Cut(int start, int length)
    {
        Sound cut = new(length, Channels.Length);
        for (int channel = 0; channel < Channels.Length; channel++)
        {
            Array.Copy(Channels[channel], start, cut.Channels[channel], 0, length);
        }

        return cut;
    }

    private static void AddChannel(float[] from, float[] to, int start, float gain, bool wrap)
    {
        for (int index = 0; index < from.Length; index++)
        {
            int place = start + index;
            if (wrap)
            {
                // The remainder of a negative number is negative in C#, hence the second step:
                // place -3 in a length of 10 becomes 7.
                place = ((place % to.Length) + to.Length) % to.Length;
            }

            // Without wrap, whatever falls outside is dropped and the target does not grow.
            if (place >= 0 && place < to.Length)
            {
                to[place] += gain * from[index];
            }
        }
    }
}
